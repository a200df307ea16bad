import type { EntityManager } from '../../../entities/EntityManager'
import { getMakerAttributes } from '../../../models/documents/makerAttributes'
import type { ProjectBoardModel } from '../../../models/whiteboards/ProjectBoardModel'

/** Makes an empty whiteboard that can be opened at once. */
export function createWhiteboard(
  { name, description }: { name: string; description: string },
  entityManager: EntityManager,
): ProjectBoardModel {
  const { members, ...maker } = getMakerAttributes(entityManager.user, 'PROJECT_BOARD')
  const board = entityManager.addEntity({
    entityType: 'PROJECT_BOARD',
    attributes: {
      name,
      description: description.trim() || null,
      ...maker,
      members: members.map((member) => ({ ...member, lockedReason: null })),
      type: 'NORMAL',
      backgroundColor: '#ffffff',
      voting: true,
    },
  })
  board.updateLocalLastUpdatedValues(entityManager)
  entityManager.setProjectBoardLoaded(board, true)
  return board
}
