import type { EntityManager } from '../../entities/EntityManager'
import type { PatchBuilder } from '../../entities/PatchBuilder'
import type { PaperItemAttributes, StyleKey } from '../../models/maps/branchAttributes'
import type { NodeModel } from '../../models/maps/NodeModel'
import type { PaperItemModel } from '../../models/maps/PaperItemModel'
import type { PaperModel } from '../../models/maps/PaperModel'
import type { Point } from './types'

/** What a moved branch takes over from the branch that it hangs on now, in the order of its patches. */
export const INHERITED: readonly StyleKey[] = [
  'fillStartColour',
  'fillEndColour',
  'strokeColour',
  'edgeStartColour',
  'edgeEndColour',
  'edgeStyle',
  'edgeShape',
  'arrowEndStyle',
  'arrowStartStyle',
  'strokeWidth',
]

/** On organic maps, branches with and without a box stand side by side. */
const getInherited = (mindMap: PaperModel): readonly StyleKey[] =>
  mindMap.isOrganicTheme() ? INHERITED : [...INHERITED, 'boxShape']

/** Gives a moved branch the looks of its new parent, where it has looks of its own. */
export function applyParentStyles(
  mindMap: PaperModel,
  parent: PaperItemModel,
  item: PaperItemModel,
  builder: PatchBuilder<PaperItemAttributes>,
): void {
  if (!parent.isNode()) return
  for (const key of getInherited(mindMap)) {
    if (item.hasModelStyle(key)) builder.update(key, parent.getModelStyle(key) ?? null)
  }
}

/** Replaces the points, so that even those that were there before count as a change. */
export function updateControlPoints(
  entityManager: EntityManager,
  branch: NodeModel,
  points: Point[],
): void {
  branch.set('controlPoints', null, { silent: true })
  branch.setControlPoints(entityManager, points)
}
