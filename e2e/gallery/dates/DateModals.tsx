/*
 * Shows the date and time modal in three set-ups. `Modal` joins the modal's callbacks to `Opener`,
 * which holds the visibility and prints each saved value.
 */
import { useState } from 'react'
import { DateTimeModal, type DateTimeModalProps } from '../../../src/ui/dates/DateTimeModal'
import { Opener } from './Opener'

type Example = Pick<DateTimeModalProps, 'viewType' | 'allowRemove' | 'allowPast'> & {
  date: Date
  hasTime: boolean
}

function Modal({ date, hasTime, ...rest }: Example) {
  // State keeps the first object for all later renders. `FutureModal` makes a new date whenever it
  // renders, which would otherwise change `initialDate`.
  const [initialDate] = useState({ date, hasTime })
  return (
    <Opener>
      {({ isVisible, close, show }) => (
        <DateTimeModal
          {...rest}
          initialDate={initialDate}
          isVisible={isVisible}
          onCloseModal={close}
          onSaveChanges={show}
        />
      )}
    </Opener>
  )
}

/**
 * Months count from zero, so this is 31 January 2028 at 9:30 local time.
 */
export const DateModal = () => (
  <Modal viewType="DATE" allowRemove date={new Date(2028, 0, 31, 9, 30)} hasTime />
)

export const FutureModal = () => (
  <Modal viewType="DATE" allowPast={false} date={new Date()} hasTime={false} />
)

export const TimeModal = () => (
  <Modal viewType="TIME" allowRemove date={new Date(2028, 0, 31, 10, 3)} hasTime />
)
