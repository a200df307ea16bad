import { StyleSheet, Text, View } from 'react-native'
import { useTranslation } from '../../i18n/useTranslation'
import { space } from '../kit/tokens'
import { useTheme } from '../kit/useTheme'
import { UserPicker } from './UserPicker'

interface TasksForUserPickerProps {
  /** A user's id, or one of `specialSelectors`. */
  selectedUserId: string
  onValueChange: (value: string) => void
  showSpecialSelectors?: boolean
  asDialog?: boolean
}

/** Whose tasks a list shows. */
export function TasksForUserPicker({
  selectedUserId,
  onValueChange,
  ...options
}: TasksForUserPickerProps) {
  const { t } = useTranslation()
  const { colors } = useTheme()
  return (
    <View style={styles.row}>
      <Text aria-hidden style={[styles.label, { color: colors.onSurface }]}>
        {t('All tasks for')}
      </Text>
      <View style={styles.picker}>
        <UserPicker
          {...options}
          label={t('All tasks for')}
          selectedValue={selectedUserId}
          onChange={onValueChange}
        />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: 4,
    width: '100%',
    height: 48,
    paddingHorizontal: space.edge,
  },
  label: { flexShrink: 0, fontSize: 16, textAlign: 'right' },
  picker: { flex: 1 },
})
