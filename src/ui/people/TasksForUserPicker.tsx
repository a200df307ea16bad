import { useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { useTranslation } from '../../i18n/useTranslation'
import { space } from '../kit/tokens'
import type { PickerHandle } from '../pickers/BasePicker'
import { PickerWords } from '../pickers/PickerWords'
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
  const list = useRef<PickerHandle>(null)
  return (
    <View style={styles.row}>
      <PickerWords picker={list} style={styles.label}>
        {t('All tasks for')}
      </PickerWords>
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
  label: { flexShrink: 0, textAlign: 'right' },
  picker: { flex: 1 },
})
