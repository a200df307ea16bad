import { useTranslation } from '../../../i18n/useTranslation'
import { DocumentPermissions } from '../../../ui/documents/details/DocumentPermissions'
import type { SectionProps } from './sectionProps'

export function PaperPermissions({ paper, navigation }: SectionProps) {
  const { t } = useTranslation()
  return (
    <DocumentPermissions
      document={paper}
      navigation={navigation}
      deletingLabel={t("Who can delete other's branches, categories and relationships?")}
      invitingLabel={t('Who can invite others to the Mind Map?')}
    />
  )
}
