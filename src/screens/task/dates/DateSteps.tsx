import { useState } from 'react'
import { type DateName, OTHER_DATE } from '../../../models/tasks/dates/taskDates'
import type { TaskModel } from '../../../models/tasks/TaskModel'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import { DateTimeDialog } from '../../../ui/dates/DateTimeDialog'
import type { PickedDate } from '../../../ui/dates/dateTimeDialogValue'
import type { HeldRight } from '../../../ui/rights/useTaskRight'
import { savePickedDay, savePickedTime } from './savePicked'

interface DateStepsProps {
  task: TaskModel
  name: DateName
  right: HeldRight
  onClose: () => void
}

/**
 * Asks for the day of a date, then for its time. The day is saved before the time is asked for, so the
 * second dialog begins with what the task has by then. What the wheels show is left to the user while
 * others change the date.
 */
export function DateSteps({ task, name, right, onClose }: DateStepsProps) {
  const place = { task, name, entityManager: useEntityManager() }
  const [day] = useState(() => task.get(name))
  const [saved, setSaved] = useState<typeof day>(null)

  const pickDay = (picked: PickedDate) => {
    if (!right.ask()) return
    savePickedDay(place, picked, day)
    const date = picked.date && task.get(name)
    if (date) setSaved(date)
    else onClose()
  }
  const pickTime = (picked: PickedDate) => {
    if (saved && right.ask()) savePickedTime(place, picked, saved)
  }
  if (!saved) {
    return (
      <DateTimeDialog
        key="DATE"
        isVisible
        viewType="DATE"
        date={day?.date}
        hasTime={day?.hasTime}
        allowRemove={day !== null}
        skipCloseModalOnSave
        onChange={pickDay}
        onClose={onClose}
      />
    )
  }
  return (
    <DateTimeDialog
      key="TIME"
      isVisible
      viewType="TIME"
      isSecondStep
      date={saved.date}
      hasTime={saved.hasTime}
      allowRemove={saved.hasTime}
      allowSkip={!task.get(OTHER_DATE[name])?.hasTime}
      onChange={pickTime}
      onClose={onClose}
    />
  )
}
