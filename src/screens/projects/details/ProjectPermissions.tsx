/*
 * Gives the general permissions section the two questions that a task board asks: who may delete,
 * and who may invite.
 */
import { useTranslation } from '../../../i18n/useTranslation'
import { DocumentPermissions } from '../../../ui/documents/details/DocumentPermissions'
import type { SectionProps } from './sectionProps'

export function ProjectPermissions({ project, navigation }: SectionProps) {
  const { t } = useTranslation()
  return (
    <DocumentPermissions
      document={project}
      navigation={navigation}
      deletingLabel={t('Who can delete any tasks and categories?')}
      invitingLabel={t('Who can invite others to the Task Board?')}
    />
  )
}
