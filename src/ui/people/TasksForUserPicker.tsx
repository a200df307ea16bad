import { useRef } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { useTranslation } from '../../i18n/useTranslation'
import { FOCUSES_CONTROL } from '../kit/focus/focusesControl'
import { space } from '../kit/tokens'
import { useTheme } from '../kit/useTheme'
import type { PickerHandle } from '../pickers/BasePicker'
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
  const list = useRef<PickerHandle>(null)
  return (
    <View style={styles.row}>
      <Text
        {...FOCUSES_CONTROL}
        aria-hidden
        onPress={() => list.current?.onOpenPicker()}
        style={[styles.label, { color: colors.onSurface }]}
      >
        {t('All tasks for')}
      </Text>
      <View style={styles.picker}>
        <UserPicker
          {...options}
          ref={list}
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
  label: { flexShrink: 0, paddingVertical: 12, fontSize: 16, textAlign: 'right' },
  picker: { flex: 1 },
})
