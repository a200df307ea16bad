import { useTranslation } from '../../../i18n/useTranslation'
import { DocumentName } from '../../../ui/documents/details/DocumentName'
import type { SectionProps } from './sectionProps'

export function PaperName({ paper, navigation }: SectionProps) {
  const { t } = useTranslation()
  return (
    <DocumentName
      document={paper}
      navigation={navigation}
      label={t('Mind Map name')}
      refusal={t("You don't have permission to edit this Mind Map's name.")}
      mayBeEmpty
    />
  )
}
