import DateTimePicker from '@react-native-community/datetimepicker'
import type { DateSpinnerProps } from './types'

export function SystemDateSpinner({ earliest, onChange, ...rest }: DateSpinnerProps) {
  return (
    <DateTimePicker
      {...rest}
      display="spinner"
      themeVariant="light"
      minimumDate={earliest}
      onValueChange={(_event, date) => onChange(date)}
    />
  )
}
