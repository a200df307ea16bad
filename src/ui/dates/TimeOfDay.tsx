import { useState } from 'react'
import { StyleSheet, Text, type TextStyle } from 'react-native'
import { formatDate } from '../../i18n/I18nHelpers'
import { useTranslation } from '../../i18n/useTranslation'
import { useOpenWhile } from '../kit/layers/useOpenWhile'
import { MaterialIcon } from '../kit/MaterialIcon'
import { rowStyles } from '../kit/rowStyles'
import { Touchable } from '../kit/Touchable'
import { typography } from '../kit/typography'
import { readTimeOfDay, writeTimeOfDay } from './clockTime'
import { DateTimeModal } from './DateTimeModal'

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
  const [isOpen, setIsOpen] = useOpenWhile(!disabled)
  const time = readTimeOfDay(value)
  // The dialog begins anew with each new record, so it keeps the one that it was opened with.
  const [opened, setOpened] = useState({ date: time, hasTime: true })
  const open = () => {
    setOpened({ date: time, hasTime: true })
    setIsOpen(true)
  }
  const shown = formatDate(time, 'HH:mm')
  return (
    <>
      <Touchable
        label={t('Time: {{time}}', { time: shown })}
        disabled={disabled}
        onPress={open}
        style={[styles.time, disabled && rowStyles.disabled]}
      >
        <Text style={textStyle}>{shown}</Text>
        <MaterialIcon name="menu-down" />
      </Touchable>
      {/* Mounted for each use: it would keep what was turned before a cancel. */}
      {isOpen && (
        <DateTimeModal
          viewType="TIME"
          isVisible
          initialDate={opened}
          onSaveChanges={({ date }) => {
            if (date) onChange(writeTimeOfDay(date.date.getHours(), date.date.getMinutes()))
          }}
          onCloseModal={() => setIsOpen(false)}
        />
      )}
    </>
  )
}

const styles = StyleSheet.create({
  time: { flexDirection: 'row', alignItems: 'center', minHeight: 44, borderRadius: 8 },
})
