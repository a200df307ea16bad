import { useTranslation } from '../../../i18n/useTranslation'
import type { ProjectBoardModel } from '../../../models/whiteboards/ProjectBoardModel'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import { addDocumentMembers } from '../../../ui/people/addDocumentMembers'
import { type NewMembersDialog, NewMembersModal } from '../../../ui/people/NewMembersModal'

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
      onAdd={(members) => addDocumentMembers(board, members, entityManager)}
    />
  )
}
