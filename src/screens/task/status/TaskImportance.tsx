import { memo } from 'react'
import { useTranslation } from '../../../i18n/useTranslation'
import { Importances } from '../../../models/tasks/taskAttributes'
import { getImportanceLabel } from '../../../models/tasks/taskLabels'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import type { SectionProps } from '../info/sectionProps'
import { TaskImportanceUrgencyCircleButton } from './TaskImportanceUrgencyCircleButton'
import { TaskLevels } from './TaskLevels'

export const TaskImportance = memo((section: SectionProps) => {
  const { t } = useTranslation()
  const entityManager = useEntityManager()
  return (
    <TaskLevels
      section={section}
      attribute="importance"
      icon="flag"
      label={t('Importance')}
      levels={Object.values(Importances)}
      getLabel={getImportanceLabel}
      onChoose={(level) => section.task.updateImportance(entityManager, level)}
      renderButton={(level, button) => (
        <TaskImportanceUrgencyCircleButton {...button} value={level} />
      )}
    />
  )
})
