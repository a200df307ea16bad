import { useTranslation } from '../../i18n/useTranslation'
import {
  getUserSetting,
  type UserSettings,
  updateUserSetting,
} from '../../models/people/userSettings'
import { useEntityManager } from '../../ui/base/useEntityManager'
import { useForceRender } from '../../ui/base/useForceRender'
import { ChoiceRow } from '../../ui/kit/ChoiceRow'
import { Divider } from '../../ui/kit/Divider'
import { ListHeader } from '../../ui/kit/ListHeader'
import { ScreenPage } from '../../ui/page/ScreenPage'
import { AllDayReminderRow, TimedReminderRow } from './ReminderRows'

type Switch = 'alwaysAssignUserToTask' | 'autoArchiveTasks' | 'createDefaultDateReminders'

/** How the user wants tasks to behave. Each change counts, and is sent, at once. */
export function TaskSettingsDialog({ onClose }: { onClose: () => void }) {
  const { t } = useTranslation()
  const entityManager = useEntityManager()
  const { user } = entityManager
  useForceRender(user, 'change:settings')

  const get = <Key extends keyof UserSettings>(key: Key) => getUserSetting(user, key)
  const set = <Key extends keyof UserSettings>(key: Key, value: UserSettings[Key]) =>
    updateUserSetting(key, value, entityManager)
  const toggle = (key: Switch) => ({
    isChecked: get(key),
    onChange: (isChecked: boolean) => set(key, isChecked),
  })
  return (
    <ScreenPage title={t('Tasks')} onClose={onClose}>
      <ChoiceRow label={t('Always assign me to new tasks')} {...toggle('alwaysAssignUserToTask')} />
      <Divider />
      <ChoiceRow
        label={t('Automatically archive tasks on completion')}
        {...toggle('autoArchiveTasks')}
      />
      <ListHeader title={t('Default Reminder Settings')} />
      <ChoiceRow
        label={t('Create reminders when setting dates')}
        {...toggle('createDefaultDateReminders')}
      />
      {get('createDefaultDateReminders') && (
        <>
          <TimedReminderRow get={get} set={set} />
          <AllDayReminderRow get={get} set={set} />
        </>
      )}
    </ScreenPage>
  )
}
