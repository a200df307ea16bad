import type { ProjectBoardModel } from '../../../models/whiteboards/ProjectBoardModel'
import { showAlert } from '../../../platform/alerts'
import type { Surroundings } from '../../../ui/base/taskRights'
import { mayEditWhiteboard } from '../../../ui/base/whiteboardRights'
import { askFirst } from '../../../ui/widgets/askFirst'

/** Puts a whiteboard away, or takes it out again, once the user has said yes. */
export function askToArchive(board: ProjectBoardModel, surroundings: Surroundings): void {
  const { t, entityManager } = surroundings
  const isAllowed = () => mayEditWhiteboard(board, 'update/archived', surroundings)
  if (!isAllowed()) return
  const archived = !board.isArchived()
  askFirst({
    t,
    title: t('Continue?'),
    message: archived
      ? t('Are you sure you want to archive this Whiteboard?')
      : t('Are you sure you want to unarchive this Whiteboard?'),
    answer: t('OK'),
    canUndo: true,
    // The rights may have changed meanwhile.
    onConfirm: () => isAllowed() && board.updateArchived(entityManager, archived),
  })
}

/** Deletes a whiteboard once the user has said yes. It goes at once, and the screen with it. */
export function askToDelete(board: ProjectBoardModel, surroundings: Surroundings): void {
  const { t, entityManager } = surroundings
  const isAllowed = () => mayEditWhiteboard(board, 'update/deleted', surroundings)
  if (!isAllowed()) return
  showAlert({
    title: t('Delete Whiteboard?'),
    message: t("Deleting the Whiteboard '{{boardName}}' is permanent and cannot be undone", {
      boardName: board.get('name'),
    }),
    buttons: [
      { text: t('No, keep Whiteboard'), style: 'cancel' },
      {
        text: t('Yes, delete Whiteboard'),
        style: 'destructive',
        onPress: () => isAllowed() && board.updateProperty(entityManager, 'deleted', true),
      },
    ],
    dismissable: true,
  })
}
