import type { ReactNode } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { useTranslation } from '../../i18n/useTranslation'
import {
  getUserSetting,
  type UserSettings,
  updateUserSetting,
} from '../../models/people/userSettings'
import type { ScreenProps } from '../../shell/navigation/screenProps'
import { useEntityManager } from '../../ui/base/useEntityManager'
import { useForceRender } from '../../ui/base/useForceRender'
import { listDurations, listUnits } from '../../ui/dates/reminderChoices'
import { TimeOfDay } from '../../ui/dates/TimeOfDay'
import { ChoiceRow } from '../../ui/kit/ChoiceRow'
import { Divider } from '../../ui/kit/Divider'
import { ListHeader } from '../../ui/kit/ListHeader'
import { typography } from '../../ui/kit/typography'
import { useTheme } from '../../ui/kit/useTheme'
import { ScreenPage } from '../../ui/page/ScreenPage'
import { Picker } from '../../ui/pickers/Picker'

export function TaskSettingsScreen({ navigation }: ScreenProps<'TaskSettings'>) {
  return <TaskSettingsDialog onClose={navigation.goBack} />
}

type Switch = 'alwaysAssignUserToTask' | 'autoArchiveTasks' | 'createDefaultDateReminders'

/** How the user wants tasks to behave. Each change counts, and is sent, at once. */
function TaskSettingsDialog({ onClose }: { onClose: () => void }) {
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

interface ReminderRowProps {
  get: <Key extends keyof UserSettings>(key: Key) => UserSettings[Key]
  set: <Key extends keyof UserSettings>(key: Key, value: UserSettings[Key]) => void
}

/** How long before a date with a time its reminder comes. */
function TimedReminderRow({ get, set }: ReminderRowProps) {
  const { t } = useTranslation()
  const duration = get('defaultRemindBeforeDuration')
  const title = t('Where time is specified, remind me:')
  return (
    <Row title={title}>
      <DurationPicker
        label={title}
        none={t('at the time')}
        value={duration}
        onChange={(value) => set('defaultRemindBeforeDuration', value)}
      />
      {duration !== 0 && (
        <>
          <View style={styles.picker}>
            <Picker
              label={title}
              items={listUnits(t)}
              selectedValue={get('defaultRemindBeforeType')}
              onValueChange={(value) => set('defaultRemindBeforeType', value)}
            />
          </View>
          <Text style={typography.body1}>{t('before')}</Text>
        </>
      )}
    </Row>
  )
}

/** How many days before a whole day its reminder comes, and at what time. */
function AllDayReminderRow({ get, set }: ReminderRowProps) {
  const { t } = useTranslation()
  const duration = get('defaultRemindBeforeAllDayDuration')
  const title = t('Where only date is specified, remind me:')
  return (
    <Row title={title}>
      <DurationPicker
        label={title}
        none={t('on the day')}
        value={duration}
        onChange={(value) => set('defaultRemindBeforeAllDayDuration', value)}
      />
      {duration !== 0 && <Text style={typography.body1}>{t('day(s)')}</Text>}
      <View style={styles.choices}>
        <Text style={typography.body1}>{duration === 0 ? t('at') : t('before at')}</Text>
        <TimeOfDay
          value={get('defaultRemindBeforeAllDayAtTime')}
          onChange={(value) => set('defaultRemindBeforeAllDayAtTime', value)}
        />
      </View>
    </Row>
  )
}

function Row({ title, children }: { title: string; children: ReactNode }) {
  const { colors } = useTheme()
  return (
    <View role="group" aria-label={title} style={styles.row}>
      <Text style={[typography.body2, { color: colors.quiet }]}>{title}</Text>
      <View style={styles.choices}>{children}</View>
    </View>
  )
}

interface DurationPickerProps {
  label: string
  /** What 0 is called. */
  none: string
  value: number
  onChange: (value: number) => void
}

function DurationPicker({ label, none, value, onChange }: DurationPickerProps) {
  return (
    <View style={styles.picker}>
      <Picker
        label={label}
        items={listDurations(none)}
        selectedValue={value}
        onValueChange={onChange}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  row: { gap: 4, paddingHorizontal: 16, paddingVertical: 8 },
  choices: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 12 },
  picker: { minWidth: 112, minHeight: 44, justifyContent: 'center' },
})
