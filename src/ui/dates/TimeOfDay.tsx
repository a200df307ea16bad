import { useState } from 'react'
import { StyleSheet, Text, type TextStyle } from 'react-native'
import { formatDate } from '../../i18n/I18nHelpers'
import { useTranslation } from '../../i18n/useTranslation'
import { MaterialIcon } from '../kit/MaterialIcon'
import { rowStyles } from '../kit/rowStyles'
import { Touchable } from '../kit/Touchable'
import { typography } from '../kit/typography'
import { readTimeOfDay, writeTimeOfDay } from './clockTime'
import { DateTimeModal, type DateTimeModalProps } from './DateTimeModal'

interface TimeOfDayProps {
  /** As it is stored: "07:05". */
  value: string
  onChange: (value: string) => void
  disabled?: boolean
  textStyle?: TextStyle
}

/** A time without a date, and the dialog that changes it. */
export function TimeOfDay({
  value,
  onChange,
  disabled = false,
  textStyle = typography.body1,
}: TimeOfDayProps) {
  const { t } = useTranslation()
  // The dialog begins anew with each new record, so it keeps the one that it was opened with.
  const [opened, setOpened] = useState<DateTimeModalProps['initialDate'] | null>(null)
  const time = readTimeOfDay(value)
  const shown = formatDate(time, 'HH:mm')
  return (
    <>
      <Touchable
        label={t('Time: {{time}}', { time: shown })}
        disabled={disabled}
        onPress={() => setOpened({ date: time, hasTime: true })}
        style={[styles.time, disabled && rowStyles.disabled]}
      >
        <Text style={textStyle}>{shown}</Text>
        <MaterialIcon name="menu-down" />
      </Touchable>
      {/* Mounted for each use: it would keep what was turned before a cancel. */}
      {opened && (
        <DateTimeModal
          viewType="TIME"
          isVisible
          initialDate={opened}
          onSaveChanges={({ date }) => {
            if (date) onChange(writeTimeOfDay(date.date.getHours(), date.date.getMinutes()))
          }}
          onCloseModal={() => setOpened(null)}
        />
      )}
    </>
  )
}

const styles = StyleSheet.create({
  time: { flexDirection: 'row', alignItems: 'center', minHeight: 44, borderRadius: 8 },
})
