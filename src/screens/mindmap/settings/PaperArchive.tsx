import { useTranslation } from '../../../i18n/useTranslation'
import { DocumentArchive } from '../../../ui/documents/details/DocumentArchive'
import type { SectionProps } from './sectionProps'

export function PaperArchive({ paper, navigation }: SectionProps) {
  const { t } = useTranslation()
  return (
    <DocumentArchive
      document={paper}
      navigation={navigation}
      label={t('Archive Mind Map')}
      ask={(archived, label) =>
        archived
          ? {
              title: t('Archive Mind Map?'),
              message: t("Are you sure you want to archive '{{label}}'?", { label }),
            }
          : {
              title: t('Unarchive Mind Map?'),
              message: t("Are you sure you want to unarchive '{{label}}'?", { label }),
            }
      }
    />
  )
}
