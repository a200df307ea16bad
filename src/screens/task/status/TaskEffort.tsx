import { memo } from 'react'
import { useTranslation } from '../../../i18n/useTranslation'
import { Sizes } from '../../../models/tasks/taskAttributes'
import { getSizeLabel } from '../../../models/tasks/taskLabels'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import type { SectionProps } from '../info/sectionProps'
import { TaskEffortCircleButton } from './TaskEffortCircleButton'
import { TaskLevels } from './TaskLevels'

export const TaskEffort = memo((section: SectionProps) => {
  const { t } = useTranslation()
  const entityManager = useEntityManager()
  return (
    <TaskLevels
      section={section}
      attribute="size"
      icon="task_size"
      label={t('Effort')}
      levels={Object.values(Sizes)}
      getLabel={getSizeLabel}
      onChoose={(level) => section.task.updateSize(entityManager, level)}
      renderButton={(level, button) => (
        <TaskEffortCircleButton {...button} sizeKey={level} themeStyle={section.themeStyle} />
      )}
    />
  )
})
