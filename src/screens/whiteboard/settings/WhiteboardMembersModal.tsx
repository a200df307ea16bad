import type { EntityManager } from '../../../entities/EntityManager'
import { useTranslation } from '../../../i18n/useTranslation'
import type { ProjectBoardModel } from '../../../models/whiteboards/ProjectBoardModel'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import type { MemberInvite } from '../../../ui/people/memberInvites'
import { type NewMembersDialog, NewMembersModal } from '../../../ui/people/NewMembersModal'
import { trackNewMembers } from '../../../ui/people/trackNewMembers'

interface WhiteboardMembersModalProps extends NewMembersDialog {
  board: ProjectBoardModel
}

/** Adds people to a whiteboard. */
export function WhiteboardMembersModal({ board, ...dialog }: WhiteboardMembersModalProps) {
  const { t } = useTranslation()
  const entityManager = useEntityManager()
  return (
    <NewMembersModal
      {...dialog}
      document={board}
      viewType="ADD_MEMBERS_TO_PROJECT_BOARD"
      refusal={t("You don't have permission to add members to this Whiteboard.")}
      onAdd={(members) => addWhiteboardMembers(entityManager, board, members)}
    />
  )
}

/** Asks the server to add them: the whiteboard's members change when its answer comes. */
function addWhiteboardMembers(
  entityManager: EntityManager,
  board: ProjectBoardModel,
  members: readonly MemberInvite[],
): void {
  if (members.length === 0) return
  entityManager.queueCustomMessage({
    messageType: 'ADD_PROJECT_BOARD_MEMBERS',
    data: { projectBoardId: board.id, members },
  })
  board.updateLocalLastUpdatedValues(entityManager)
  trackNewMembers('Whiteboard', members)
}
