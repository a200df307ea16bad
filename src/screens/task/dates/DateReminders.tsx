import { useCallback } from 'react'
import { View } from 'react-native'
import type { EntityManager } from '../../../entities/EntityManager'
import { useTranslation } from '../../../i18n/useTranslation'
import { generateAttributes } from '../../../models/tasks/reminders/DateReminderUtils'
import type { DateReminderType } from '../../../models/tasks/reminders/dateReminderAttributes'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import { useLiveRows } from '../../../ui/base/useLiveList'
import type { SectionProps } from '../info/sectionProps'
import { useReminderRight } from '../reminders/useReminderRight'
import { DateRemindersListItem } from './DateRemindersListItem'
import { LinkLine } from './LinkLine'

interface DateRemindersProps extends SectionProps {
  type: DateReminderType
  /** What the screen calls the date. */
  dateName: string
  /** Needed for the reminders of an important date. */
  importantDateId?: string
}

const TYPES = ['DATE_REMINDER'] as const

/** When the user is reminded of a date of the task. */
export function DateReminders({ type, dateName, importantDateId, ...section }: DateRemindersProps) {
  const { task } = section
  const { t } = useTranslation()
  const entityManager = useEntityManager()
  const creation = useReminderRight(section, 'dateReminder/create')
  const read = useCallback(
    (store: EntityManager) => {
      const ofDate = store
        .getCollection('DATE_REMINDER')
        .filterByEntityId(task.id)
        .filterByType(type)
        .filterByHasDate(store)
      return (importantDateId ? ofDate.filterByData({ importantDateId }) : ofDate).models
    },
    [task, type, importantDateId],
  )
  const reminders = useLiveRows(TYPES, read)

  const add = () => {
    const { user } = entityManager
    if (!user || !creation.ask()) return
    const data = importantDateId ? { importantDateId } : {}
    const options = { entityManager, user, type, entityId: task.id, data }
    const attributes = generateAttributes(options)
    if (attributes) entityManager.addEntity({ entityType: 'DATE_REMINDER', attributes })
  }
  return (
    <View>
      {reminders.map((reminder) => (
        <DateRemindersListItem key={reminder.id} {...section} reminder={reminder} />
      ))}
      {creation.isGranted && (
        <LinkLine
          text={t('Add Reminder')}
          fullLabel={`${t('Add Reminder')}, ${dateName}`}
          onPress={add}
        />
      )}
    </View>
  )
}
