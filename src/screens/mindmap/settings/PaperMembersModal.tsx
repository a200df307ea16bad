import { useTranslation } from '../../../i18n/useTranslation'
import type { PaperModel } from '../../../models/maps/PaperModel'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import { addDocumentMembers } from '../../../ui/people/addDocumentMembers'
import { type NewMembersDialog, NewMembersModal } from '../../../ui/people/NewMembersModal'

interface PaperMembersModalProps extends NewMembersDialog {
  paper: PaperModel
}

/** Adds people to a mind map. */
export function PaperMembersModal({ paper, ...dialog }: PaperMembersModalProps) {
  const { t } = useTranslation()
  const entityManager = useEntityManager()
  return (
    <NewMembersModal
      {...dialog}
      document={paper}
      viewType="ADD_MEMBERS_TO_PAPER"
      refusal={t("You don't have permission to add members to this Mind Map.")}
      onAdd={(members) => addDocumentMembers(paper, members, entityManager)}
    />
  )
}
