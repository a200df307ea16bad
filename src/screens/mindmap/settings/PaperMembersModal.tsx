import type { EntityManager } from '../../../entities/EntityManager'
import { useTranslation } from '../../../i18n/useTranslation'
import type { PaperModel } from '../../../models/maps/PaperModel'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import type { MemberInvite } from '../../../ui/people/memberInvites'
import { type NewMembersDialog, NewMembersModal } from '../../../ui/people/NewMembersModal'
import { trackNewMembers } from '../../../ui/people/trackNewMembers'

export interface PaperMembersModalProps extends NewMembersDialog {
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
      onAdd={(members) => addPaperMembers(entityManager, paper, members)}
    />
  )
}

/** Asks the server to add them: the map's members change when its answer comes. */
function addPaperMembers(
  entityManager: EntityManager,
  paper: PaperModel,
  members: readonly MemberInvite[],
): void {
  if (members.length === 0) return
  entityManager.queueCustomMessage({
    messageType: 'ADD_PAPER_MEMBERS',
    data: { paperId: paper.id, members },
  })
  paper.updateLocalLastUpdatedValues(entityManager)
  trackNewMembers('Paper', members)
}
