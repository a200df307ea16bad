import type { ProjectBoardModel } from '../../../models/whiteboards/ProjectBoardModel'
import type { Surroundings } from '../../../ui/rights/taskRights'
import { mayEditWhiteboard } from '../../../ui/rights/whiteboardRights'
import { askFirst } from '../../../ui/widgets/askFirst'

/** Puts a whiteboard away, or takes it out again, once the user has said yes. */
export function askToArchive(board: ProjectBoardModel, surroundings: Surroundings): void {
  const { t, entityManager } = surroundings
  const archived = !board.isArchived()
  askFirst({
    entityManager,
    t,
    entity: board,
    isAllowed: (held) =>
      held.isArchived() !== archived && mayEditWhiteboard(held, 'update/archived', surroundings),
    title: t('Continue?'),
    message: archived
      ? t('Are you sure you want to archive this Whiteboard?')
      : t('Are you sure you want to unarchive this Whiteboard?'),
    answer: t('OK'),
    canUndo: true,
    onConfirm: (held) => held.updateArchived(entityManager, archived),
  })
}

/** Deletes a whiteboard once the user has said yes. It goes at once, and the screen with it. */
export function askToDelete(board: ProjectBoardModel, surroundings: Surroundings): void {
  const { t, entityManager } = surroundings
  askFirst({
    entityManager,
    t,
    entity: board,
    isAllowed: (held) => mayEditWhiteboard(held, 'update/deleted', surroundings),
    title: t('Delete Whiteboard?'),
    message: t("Deleting the Whiteboard '{{boardName}}' is permanent and cannot be undone", {
      boardName: board.get('name'),
    }),
    answer: t('Yes, delete Whiteboard'),
    refusal: t('No, keep Whiteboard'),
    onConfirm: (held) => held.updateProperty(entityManager, 'deleted', true),
  })
}
