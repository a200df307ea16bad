/*
 * Shows the date and time dialog with a given date, without a past, and as two steps. `Opener`
 * owns the visibility and prints what `show` receives, while the examples only wire the callbacks.
 * Only the two-step example has state of its own.
 */
import { useState } from 'react'
import { DateUtils, type UserDate } from '../../../src/i18n/DateUtils'
import { DateTimeDialog } from '../../../src/ui/dates/DateTimeDialog'
import { Opener } from './Opener'

/**
 * This is midnight in UTC, so in a time zone behind UTC the same instant still falls on 4 March.
 */
const MARCH_5 = new Date('2028-03-05T00:00:00.000Z')

export function DateDialog() {
  return (
    <Opener>
      {({ isVisible, close, show }) => (
        <DateTimeDialog
          viewType="DATE"
          date={MARCH_5}
          isVisible={isVisible}
          allowRemove
          onChange={show}
          onClose={close}
        />
      )}
    </Opener>
  )
}

export function NewDateDialog() {
  return (
    <Opener>
      {({ isVisible, close, show }) => (
        <DateTimeDialog
          viewType="DATE"
          allowPast={false}
          isVisible={isVisible}
          onChange={show}
          onClose={close}
        />
      )}
    </Opener>
  )
}

/** A date, and then its time, which can be left out. */
export function TimeAfterDate() {
  // Null means that the date is still to be picked; setting it swaps in the time dialog. The
  // different keys make React mount a new dialog instead of reusing the first one's state. Both
  // steps share one `isVisible`, so calling `close` between them would hide the second step too.
  const [day, setDay] = useState<UserDate | null>(null)
  return (
    <Opener>
      {({ isVisible, close, show }) =>
        day ? (
          <DateTimeDialog
            key="time"
            viewType="TIME"
            {...day}
            isVisible={isVisible}
            allowSkip
            onChange={show}
            onClose={close}
          />
        ) : (
          <DateTimeDialog
            key="date"
            viewType="DATE"
            date={MARCH_5}
            isVisible={isVisible}
            skipCloseModalOnSave
            onChange={({ date }) =>
              date && setDay(DateUtils.createUserDateFromLocalDate({ date, hasTime: false }))
            }
            onClose={close}
          />
        )
      }
    </Opener>
  )
}
