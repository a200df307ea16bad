import { useEffect, useEffectEvent, useState } from 'react'
import { dayjs } from '../../i18n/dayjs'
import { formatDate, getMonthNames } from '../../i18n/I18nHelpers'
import { useTranslation } from '../../i18n/useTranslation'
import { DateSpinner } from '../../platform/dateSpinner'
import { FittingText } from '../kit/FittingText'
import { typography } from '../kit/typography'
import { type Day, readDay } from './calendar'
import { layOutDateWheels, type WantedDay } from './dateWheels2'
import { getSpinnerLocale } from './getSpinnerLocale'
import { Wheel } from './Wheel'
import { WheelRow } from './WheelRow'

interface DateWheelPicker2Props {
  initialYear?: number | null
  /** January is 0. */
  initialMonth?: number | null
  initialDay?: number | null
  /** Off, the wheels begin today, by the device's clock. */
  allowPast?: boolean
  /** Also called as soon as the wheels are there. */
  onChange: (day: Day) => void
}

/** Wheels that hold a day, and stay on days that can be chosen. */
export function DateWheelPicker2({
  initialYear: year,
  initialMonth: month,
  initialDay: day,
  allowPast = true,
  onChange,
}: DateWheelPicker2Props) {
  const { t } = useTranslation()
  const monthNames = getMonthNames()
  const layOut = (wanted: WantedDay) => layOutDateWheels(wanted, readDay(new Date()), allowPast)
  const [held, setHeld] = useState(() => layOut({ year, month, day }))
  const hold = (wanted: WantedDay) => {
    const next = layOut(wanted)
    setHeld(next)
    onChange({ year: next.year, month: next.month, day: next.day })
  }
  const start = useEffectEvent(hold)
  // biome-ignore lint/correctness/useExhaustiveDependencies: other bounds may move the day
  useEffect(() => start({ year, month, day }), [year, month, day, allowPast])

  const turn = (part: Partial<Day>) => {
    const { year, month, day } = { ...held, ...part }
    if (year !== held.year || month !== held.month || day !== held.day) hold({ year, month, day })
  }
  const date = new Date(held.year, held.month, held.day)
  return (
    <>
      <FittingText style={[typography.body1, { textAlign: 'center', marginBottom: 12 }]}>
        {formatDate(dayjs(date), 'dddd, D MMMM YYYY')}
      </FittingText>
      {DateSpinner ? (
        <DateSpinner
          mode="date"
          value={date}
          locale={getSpinnerLocale()}
          onChange={(picked) => hold(readDay(picked))}
        />
      ) : (
        <WheelRow>
          <Wheel
            label={t('Month')}
            items={monthNames.slice(held.firstMonth)}
            selected={held.month - held.firstMonth}
            onPick={(index) => turn({ month: held.firstMonth + index })}
          />
          <Wheel
            label={t('Day')}
            items={held.days}
            selected={held.days.indexOf(String(held.day))}
            onPick={(index) => turn({ day: Number(held.days[index]) })}
          />
          <Wheel
            label={t('Year')}
            items={held.years}
            selected={held.years.indexOf(String(held.year))}
            onPick={(index) => turn({ year: Number(held.years[index]) })}
          />
        </WheelRow>
      )}
    </>
  )
}
