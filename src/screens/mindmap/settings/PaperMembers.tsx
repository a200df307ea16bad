import { useTranslation } from '../../../i18n/useTranslation'
import type { PaperModel } from '../../../models/maps/PaperModel'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import { DocumentMembers } from '../../../ui/documents/details/DocumentMembers'
import { addDocumentMembers } from '../../../ui/people/addDocumentMembers'
import { type NewMembersDialog, NewMembersModal } from '../../../ui/people/NewMembersModal'
import { hasMapRight } from '../../../ui/rights/mapRights'
import type { SectionProps } from './sectionProps'

export function PaperMembers({ paper, navigation }: SectionProps) {
  const { t } = useTranslation()
  return (
    <DocumentMembers
      document={paper}
      navigation={navigation}
      card={{ cardType: 'PAPER', paper }}
      hasAddButton={hasMapRight(paper, 'update/members/add')}
      groupRefusal={t(
        "You don't have permission to change this Mind Map member's permission level.",
      )}
      removal={{
        refusal: { message: t("You don't have permission to remove this Mind Map member.") },
        leaving: {
          title: t('Leave Mind Map?'),
          message: t('Are you sure you want to leave the Mind Map?'),
        },
        askAbout: (name) =>
          t('Are you sure you want to remove {{name}} from the Mind Map?', { name }),
      }}
      renderDialog={(dialog) => <PaperMembersModal paper={paper} {...dialog} />}
    />
  )
}

interface PaperMembersModalProps extends NewMembersDialog {
  paper: PaperModel
}

/** Adds people to a mind map. */
function PaperMembersModal({ paper, ...dialog }: PaperMembersModalProps) {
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
