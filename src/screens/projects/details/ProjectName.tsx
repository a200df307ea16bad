/*
 * Gives the general name field its label for a task board and the sentence for users who may not
 * rename it.
 */
import { useTranslation } from '../../../i18n/useTranslation'
import { DocumentName } from '../../../ui/documents/details/DocumentName'
import type { SectionProps } from './sectionProps'

export function ProjectName({ project, navigation }: SectionProps) {
  const { t } = useTranslation()
  return (
    <DocumentName
      document={project}
      navigation={navigation}
      label={t('Task Board name')}
      refusal={t("You don't have permission to edit this Task Board's name.")}
    />
  )
}
