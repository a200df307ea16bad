import { memo } from 'react'
import { useTranslation } from '../../../i18n/useTranslation'
import { Urgencies } from '../../../models/tasks/taskAttributes'
import { getUrgencyLabel } from '../../../models/tasks/taskLabels'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import type { SectionProps } from '../info/sectionProps'
import { TaskImportanceUrgencyCircleButton } from './TaskImportanceUrgencyCircleButton'
import { TaskLevels } from './TaskLevels'

export const TaskUrgency = memo((section: SectionProps) => {
  const { t } = useTranslation()
  const entityManager = useEntityManager()
  return (
    <TaskLevels
      section={section}
      attribute="urgency"
      icon="urgent"
      label={t('Urgency')}
      levels={Object.values(Urgencies)}
      getLabel={getUrgencyLabel}
      onChoose={(level) => section.task.updateUrgency(entityManager, level)}
      renderButton={(level, button) => (
        <TaskImportanceUrgencyCircleButton {...button} value={level} />
      )}
    />
  )
})
