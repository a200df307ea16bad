import { StyleSheet, Text } from 'react-native'
import { useTranslation } from '../../i18n/useTranslation'
import { useEntityManager } from '../../ui/base/useEntityManager'
import { useForceRender } from '../../ui/base/useForceRender'
import { Divider } from '../../ui/kit/Divider'
import { MaterialIcon } from '../../ui/kit/MaterialIcon'
import { Touchable } from '../../ui/kit/Touchable'
import { typography } from '../../ui/kit/typography'
import { useTheme } from '../../ui/kit/useTheme'
import { AllDayReminderRow, TimedReminderRow } from './ReminderRows'
import { SettingsPage } from './SettingsPage'
import { getUserSetting, type UserSettings, updateUserSetting } from './userSettings'

type Switch = 'alwaysAssignUserToTask' | 'autoArchiveTasks' | 'createDefaultDateReminders'

/** How the user wants tasks to behave. Each change counts, and is sent, at once. */
export function TaskSettingsDialog({ onClose }: { onClose: () => void }) {
  const { t } = useTranslation()
  const entityManager = useEntityManager()
  const { user } = entityManager
  useForceRender(user, 'change:settings')

  const get = <Key extends keyof UserSettings>(key: Key) => getUserSetting(user, key)
  const set = <Key extends keyof UserSettings>(key: Key, value: UserSettings[Key]) =>
    updateUserSetting(entityManager, key, value)
  const toggle = (key: Switch) => ({
    isChecked: get(key),
    onPress: () => set(key, !get(key)),
  })
  return (
    <SettingsPage title={t('Tasks')} onClose={onClose}>
      <SwitchRow label={t('Always assign me to new tasks')} {...toggle('alwaysAssignUserToTask')} />
      <SwitchRow
        label={t('Automatically archive tasks on completion')}
        {...toggle('autoArchiveTasks')}
      />
      <Divider />
      <Text role="heading" style={styles.heading}>
        {t('Default Reminder Settings')}
      </Text>
      <SwitchRow
        label={t('Create reminders when setting dates')}
        {...toggle('createDefaultDateReminders')}
      />
      {get('createDefaultDateReminders') && (
        <>
          <TimedReminderRow get={get} set={set} />
          <AllDayReminderRow get={get} set={set} />
        </>
      )}
      <Divider />
    </SettingsPage>
  )
}

interface SwitchRowProps {
  label: string
  isChecked: boolean
  onPress: () => void
}

function SwitchRow({ label, isChecked, onPress }: SwitchRowProps) {
  const { colors } = useTheme()
  return (
    <Touchable
      role="checkbox"
      label={label}
      aria-checked={isChecked}
      onPress={onPress}
      style={styles.row}
    >
      <Text style={[typography.body1, styles.label]}>{label}</Text>
      <MaterialIcon
        name={isChecked ? 'checkbox-marked' : 'checkbox-blank-outline'}
        color={isChecked ? colors.primary : colors.quiet}
      />
    </Touchable>
  )
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    minHeight: 56,
    paddingHorizontal: 16,
    paddingVertical: 4,
  },
  label: { flex: 1 },
  heading: { ...typography.subtitle1, padding: 16, paddingBottom: 4 },
})
