import { ServerTime } from '../../basics/serverTime'
import { dayjs } from '../../i18n/dayjs'
import { formatDate } from '../../i18n/I18nHelpers'
import { useTranslation } from '../../i18n/useTranslation'
import { DateSpinner } from '../../platform/dateSpinner'
import { FittingText } from '../kit/FittingText'
import { listNumbers, readDay } from './calendar'
import { listDateWheels, turnDay, turnMonth, turnYear } from './dateWheels'
import { getSpinnerLocale } from './getSpinnerLocale'
import { Wheel } from './Wheel'
import { WheelRow } from './WheelRow'

interface DateWheelPickerProps {
  /** As ISO text. */
  initDate: string
  onDateSelected: (date: Date) => void
  /** Off, the wheels begin today. */
  allowPast?: boolean
}

/** Turns the day of a date, which keeps its time. */
export function DateWheelPicker({
  initDate,
  onDateSelected,
  allowPast = true,
}: DateWheelPickerProps) {
  const { t } = useTranslation()
  const date = new Date(initDate)
  const now = ServerTime.calculateServerTime()
  if (DateSpinner) {
    return (
      <DateSpinner
        mode="date"
        value={date}
        earliest={allowPast ? undefined : now}
        locale={getSpinnerLocale()}
        onChange={onDateSelected}
      />
    )
  }
  const today = allowPast ? null : readDay(now)
  const { firstMonth, firstDay, lastDay, firstYear, lastYear } = listDateWheels(date, today)
  const { year, month, day } = readDay(date)
  const report = (turned: Date) => {
    if (turned !== date) onDateSelected(turned)
  }
  return (
    <>
      <FittingText style={{ fontSize: 16, textAlign: 'center', marginBottom: 12 }}>
        {formatDate(dayjs(date), 'dddd Do MMMM YYYY')}
      </FittingText>
      <WheelRow>
        <Wheel
          label={t('Month')}
          items={listMonthNames(firstMonth)}
          selected={Math.max(0, month - firstMonth)}
          onPick={(index) => report(turnMonth(date, firstMonth + index, today))}
        />
        <Wheel
          label={t('Day')}
          items={listNumbers(firstDay, lastDay).map(String)}
          selected={Math.max(0, day - firstDay)}
          onPick={(index) => report(turnDay(date, firstDay + index))}
        />
        <Wheel
          label={t('Year')}
          items={listNumbers(firstYear, lastYear).map(String)}
          selected={Math.max(0, year - firstYear)}
          onPick={(index) => report(turnYear(date, firstYear + index, today))}
        />
      </WheelRow>
    </>
  )
}

const listMonthNames = (first: number): string[] =>
  listNumbers(first, 11).map((month) => dayjs().date(1).month(month).format('MMMM'))
