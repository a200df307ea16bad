import { useTranslation } from '../../i18n/useTranslation'
import { DateSpinner } from '../../platform/dateSpinner'
import { listNumbers, twoDigits } from './calendar'
import { getSpinnerLocale } from './getSpinnerLocale'
import { type Half, readTimeLabels, turnHalf, turnHour, turnMinute } from './timeWheels'
import { Wheel } from './Wheel'
import { WheelRow } from './WheelRow'

interface TimeWheelPickerProps {
  /** As ISO text. */
  initDate: string
  onTimeSelected: (date: Date) => void
  /** What the wheels list. */
  hours?: readonly string[] | null
  minutes?: readonly string[] | null
}

const HOURS = listNumbers(1, 12).map(String)
const MINUTES = listNumbers(0, 55, 5).map(twoDigits)
const HALVES: readonly Half[] = ['AM', 'PM']

/** Turns the time of a date on a twelve-hour clock. */
export function TimeWheelPicker({
  initDate,
  onTimeSelected,
  hours = HOURS,
  minutes = MINUTES,
}: TimeWheelPickerProps) {
  const { t } = useTranslation()
  if (!hours || !minutes) return null
  const date = new Date(initDate)
  if (DateSpinner) {
    return (
      <DateSpinner
        mode="time"
        value={date}
        minuteInterval={5}
        locale={getSpinnerLocale()}
        onChange={onTimeSelected}
      />
    )
  }
  const shown = readTimeLabels(date)
  const wheel = <Label extends string>(
    label: string,
    items: readonly Label[],
    selected: Label,
    turn: (date: Date, label: Label) => Date,
  ) => ({
    label,
    items,
    selected: Math.max(0, items.indexOf(selected)),
    onPick(index: number) {
      const picked = items[index]
      const turned = picked === undefined ? date : turn(date, picked)
      if (turned !== date) onTimeSelected(turned)
    },
  })
  return (
    <WheelRow>
      <Wheel isCyclic {...wheel(t('Hour'), hours, shown.hour, turnHour)} />
      <Wheel isCyclic {...wheel(t('Minute'), minutes, shown.minute, turnMinute)} />
      <Wheel {...wheel(t('Morning or afternoon'), HALVES, shown.half, turnHalf)} />
    </WheelRow>
  )
}
