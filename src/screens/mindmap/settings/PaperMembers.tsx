import { useTranslation } from '../../../i18n/useTranslation'
import { DocumentMembers } from '../../../ui/documents/details/DocumentMembers'
import { hasMapRight } from '../../../ui/rights/mapRights'
import { PaperMembersModal } from './PaperMembersModal'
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
