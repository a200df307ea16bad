import type { EntityManager } from '../../../entities/EntityManager'
import { PatchBuilder } from '../../../entities/PatchBuilder'
import { Tracking } from '../../../entities/Tracking'
import type { GroupModel } from '../../../models/boards/GroupModel'
import type { GroupAttributes } from '../../../models/boards/groupAttributes'
import { listPositions } from '../../../models/tasks/order/listPositions'
import { offerText } from '../../../models/words/offerText'
import type { GroupModalValues } from './groupForm'

/** Makes a category that stands after all others, or after those beside it in its outer one. */
export function createCategory(
  projectId: string,
  { groupName, groupStyle, parentGroupId }: GroupModalValues,
  entityManager: EntityManager,
  more?: Partial<GroupAttributes>,
): GroupModel | undefined {
  const board = entityManager.getCollection('PROJECT').get(projectId)
  if (!board) return undefined
  const parentId = parentGroupId
  const group = entityManager.addEntity({
    entityType: 'GROUP',
    attributes: {
      name: groupName,
      createdBy: entityManager.user?.id ?? '',
      projectId,
      parentId,
      style: groupStyle,
      listPosition: listPositions.calculateNextGroupListPosition({
        projectId,
        parentId,
        entityManager,
      }),
      ...more,
    },
  })
  Tracking.track('category create')
  Tracking.increment('#categories created')
  board.updateLocalLastUpdatedValues(entityManager)
  return group
}

/** What a category was like when its form opened. */
export const readCategory = (group: GroupModel) => ({
  name: group.get('name'),
  style: group.get('style'),
  parentId: group.get('parentId'),
})

/** Sends what the user has changed. What others have changed meanwhile stays as they want it. */
export function updateCategory(
  { id }: GroupModel,
  opened: ReturnType<typeof readCategory>,
  { groupName, groupStyle, parentGroupId }: GroupModalValues,
  entityManager: EntityManager,
): void {
  // A board that is fetched anew gets other models, and lacks them for a moment.
  const group = entityManager.getCollection('GROUP').get(id)
  if (!group) {
    offerText(groupName)
    return
  }
  const values = { name: groupName, style: groupStyle, parentId: parentGroupId }
  const patches = new PatchBuilder<GroupAttributes>()
  for (const name of ['name', 'style', 'parentId'] as const) {
    const value = values[name]
    if (value !== opened[name] && value !== group.get(name)) patches.update(name, value)
  }
  if (patches.empty()) return
  entityManager.updateEntity({ entity: group, patches: patches.getPatches() })
  group
    .getProject(group.get('projectId'), entityManager)
    ?.updateLocalLastUpdatedValues(entityManager)
}
