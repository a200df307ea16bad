/*
 * Fits the general archive section to a task board by giving it the label and the words of its
 * question. The archived that ask receives is the state wanted, not the present one: true asks
 * whether to archive, false whether to unarchive.
 */
import { useTranslation } from '../../../i18n/useTranslation'
import { DocumentArchive } from '../../../ui/documents/details/DocumentArchive'
import type { SectionProps } from './sectionProps'

export function ProjectArchive({ project, navigation }: SectionProps) {
  const { t } = useTranslation()
  return (
    <DocumentArchive
      document={project}
      navigation={navigation}
      label={t('Archive Task Board')}
      showsAsked
      ask={(archived, projectName) =>
        archived
          ? {
              title: t('Archive Task Board?'),
              message: t("Are you sure you want to archive '{{projectName}}'?", { projectName }),
            }
          : {
              title: t('Unarchive Task Board?'),
              message: t("Are you sure you want to unarchive '{{projectName}}'?", { projectName }),
            }
      }
    />
  )
}
