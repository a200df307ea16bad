import { memo, useEffect } from 'react'
import { EventBus } from '../../../app/eventBus'
import { useTranslation } from '../../../i18n/useTranslation'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import { useForceRender } from '../../../ui/base/useForceRender'
import { TaskCongratsButton } from '../../../ui/feed/TaskCongratsButton'
import type { SectionProps } from '../info/sectionProps'
import { Congratulations } from './Congratulations'
import { celebrate } from './celebrate'
import { FinishedCard } from './FinishedCard'
import { StatusLink } from './StatusLink'
import { TaskArchiveButton } from './TaskArchiveButton'

/** Stands on a completed task. The confetti that it starts ends when the button for congrats goes. */
export const TaskCongrats = memo((section: SectionProps) => {
  const { task, navigation } = section
  const { t } = useTranslation()
  const entityManager = useEntityManager()
  useForceRender(task, 'change:status change:congrats change:assigned change:completedBy')
  useEffect(() => {
    const look = () => {
      if (navigation.isFocused()) celebrate(task, entityManager)
    }
    look()
    // Under another screen it waits for the user to come back.
    return navigation.onFocus(look)
  })
  useEffect(() => navigation.onBlur(() => EventBus.trigger('confetti:stop')), [navigation])
  return (
    <FinishedCard
      section={section}
      event="completed"
      icon="task_status_completed"
      title={t('Task completed!')}
    >
      <TaskCongratsButton {...section} />
      <Congratulations task={task} />
      <TaskArchiveButton {...section} />
      <StatusLink section={section} status="NOT_STARTED" label={t('Uncomplete')} />
    </FinishedCard>
  )
})
