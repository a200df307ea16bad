import type { EntityManager } from '../entities/EntityManager'
import { PatchBuilder } from '../entities/PatchBuilder'
import type { PaperItemAttributes } from './PaperItemModel'
import { PaperItemModel } from './PaperItemModel'
import { nodeDefaults } from './paperItemDefaults'

const CASCADING_PROPERTIES = [
  'fillStartColour',
  'fillEndColour',
  'textColour',
  'strokeColour',
  'edgeStartColour',
  'edgeEndColour',
  'boxShape',
  'edgeStyle',
  'edgeShape',
  'arrowEndStyle',
  'arrowStartStyle',
  'edgeWidth',
  'strokeWidth',
] as const satisfies readonly (keyof PaperItemAttributes)[]

/** A branch, or an idea that has no place in the tree yet. */
export class NodeModel extends PaperItemModel {
  static readonly CASCADING_PROPERTIES = CASCADING_PROPERTIES

  static override readonly defaultValues = nodeDefaults

  /** Gives its own style to the whole subtree, as the server and every other client do too. */
  override propagateStyling(entityManager: EntityManager): void {
    const style = CASCADING_PROPERTIES.map((key) => [key, this.get(key) ?? null] as const)
    for (const entity of this.getDescendantModels(entityManager)) {
      const patches = new PatchBuilder()
      for (const [key, value] of style) {
        if (value !== null || entity.has(key)) patches.update(key, value)
      }
      if (patches.empty()) continue
      entityManager.updateEntity({ entity, patches: patches.getPatches(), sendToServer: false })
    }
  }
}
