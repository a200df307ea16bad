import { useEffect, useEffectEvent, useState } from 'react'
import { useTranslation } from '../../i18n/useTranslation'
import { DateSpinner } from '../../platform/dateSpinner'
import { readTime, type Time, twoDigits } from './calendar'
import { getSpinnerLocale } from './getSpinnerLocale'
import { findMinute, layOutTimeWheels, type WantedTime } from './timeWheels2'
import { Wheel } from './Wheel'
import { WheelRow } from './WheelRow'

interface TimeWheelPicker2Props {
  /** The day that the time belongs to; January is month 0. */
  initialYear?: number | null
  initialMonth?: number | null
  initialDay?: number | null
  initialHour?: number | null
  initialMinute?: number | null
  /** Off, today's wheels begin now, by the device's clock. */
  allowPast?: boolean
  /** Also called as soon as the wheels are there. */
  onChange: (time: Time) => void
}

/** Wheels that hold a time of day on a 24-hour clock, and stay on times that can be chosen. */
export function TimeWheelPicker2({
  initialYear: year,
  initialMonth: month,
  initialDay: day,
  initialHour: hour,
  initialMinute: minute,
  allowPast = true,
  onChange,
}: TimeWheelPicker2Props) {
  const { t } = useTranslation()
  const layOut = (wanted: WantedTime) =>
    layOutTimeWheels({ year, month, day, ...wanted }, new Date(), allowPast)
  const [held, setHeld] = useState(() => layOut({ hour, minute }))
  const hold = (wanted: WantedTime) => {
    const next = layOut(wanted)
    setHeld(next)
    onChange({ hour: next.hour, minute: next.minute })
  }
  const start = useEffectEvent(hold)
  // biome-ignore lint/correctness/useExhaustiveDependencies: another day may move the time
  useEffect(() => start({ hour, minute }), [hour, minute, year, month, day, allowPast])

  const turn = (part: Partial<Time>) => {
    const next = { hour: held.hour, minute: held.minute, ...part }
    if (next.hour !== held.hour || next.minute !== held.minute) hold(next)
  }
  if (DateSpinner) {
    return (
      <DateSpinner
        mode="time"
        value={new Date(new Date().setHours(held.hour, held.minute, 0, 0))}
        minuteInterval={5}
        locale={getSpinnerLocale()}
        onChange={(picked) => hold(readTime(picked))}
      />
    )
  }
  return (
    <WheelRow>
      <Wheel
        label={t('Hour')}
        items={held.hours}
        selected={held.hours.indexOf(twoDigits(held.hour))}
        onPick={(index) => turn({ hour: Number(held.hours[index]) })}
      />
      <Wheel
        label={t('Minute')}
        items={held.minutes}
        selected={findMinute(held)}
        onPick={(index) => turn({ minute: Number(held.minutes[index]) })}
      />
    </WheelRow>
  )
}
