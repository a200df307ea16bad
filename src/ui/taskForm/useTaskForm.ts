import { useState } from 'react'
import { readDraft } from '../../app/drafts'
import { isEqual } from '../../app/isEqual'
import type { EntityManager } from '../../entities/EntityManager'
import { dayjs } from '../../i18n/dayjs'
import type { DateName } from '../../models/tasks/taskDates'
import { useClockValue } from '../base/useClockValue'
import { useEntityManager } from '../base/useEntityManager'
import { useKeptDraft } from '../base/useKeptDraft'
import type { LocalDate } from '../dates/dateTimeModalValue'
import { type InitialValues, startForm, type TaskFormState, viewSettings } from './taskModalForm'

/** A form that ended without a word from the user. */
interface KeptForm {
  /** The name of the task: all that can be copied once the board has gone. */
  text: string
  /** What the user had entered. All else is as the next form begins. */
  entered: Partial<LocalForm>
}

interface LocalTime {
  date: string
  hasTime: boolean
}

/** Its dates have no time zone: the form shows the same day and time after a journey. */
type LocalForm = Omit<TaskFormState, DateName> & Record<DateName, LocalTime | null>

/** The values of the form. Those of a new task outlive its screen and the app, until it is made or cancelled. */
export function useTaskForm(initial: InitialValues) {
  const entityManager = useEntityManager()
  const [begun] = useState(() => toLocalForm(startForm(initial, entityManager)))
  const place = getPlace(initial, entityManager)
  const [form, setForm] = useState(() => ({ ...begun, ...readEntered(place, entityManager) }))
  const forget = useKeptDraft(place, getKept(form, begun))
  // Draws the form again once the device is in another time zone.
  useClockValue(() => new Date().getTimezoneOffset())
  return {
    form: readForm(form),
    setForm: (change: (now: TaskFormState) => TaskFormState) =>
      setForm((now) => toLocalForm(change(readForm(now)))),
    forget,
  }
}

function toLocalForm(form: TaskFormState): LocalForm {
  const write = (value: LocalDate | null) =>
    value && { ...value, date: dayjs(value.date).format('YYYY-MM-DDTHH:mm') }
  return { ...form, startAt: write(form.startAt), dueAt: write(form.dueAt) }
}

/** Its dates are read whenever they are asked for: the device may have travelled since the form was drawn. */
function readForm(form: LocalForm): TaskFormState {
  const read = (value: LocalTime | null) => value && { ...value, date: new Date(value.date) }
  return {
    ...form,
    get startAt() {
      return read(form.startAt)
    },
    get dueAt() {
      return read(form.dueAt)
    },
  }
}

/** One for each board. Where the user chooses the board, the form is for a list of their own. */
function getPlace(
  { viewType, initialProjectId }: InitialValues,
  { user }: EntityManager,
): string | undefined {
  if (!viewSettings[viewType].isNewTask) return undefined
  return viewType === 'ADD_TASK_TO_PROJECT'
    ? `task:${initialProjectId}`
    : `task:${user?.id}:${viewType}`
}

const readEntered = (place: string | undefined, { user }: EntityManager) =>
  place && user ? readDraft<KeptForm>(user.id, place)?.entered : undefined

/** Without a name nobody would know the form again, and their next task would get the people of this one. */
function getKept(form: LocalForm, begun: LocalForm): KeptForm | null {
  if (!form.taskName.trim()) return null
  // That is a setting, which may be another one by the next time.
  const { alwaysAssignUserToTask: _, ...values } = form
  // The next form may begin with another board, which lacks the category.
  const hasOtherCategory = form.groupId !== begun.groupId
  const isEntered = ([name, value]: [string, unknown]) =>
    !isEqual(value, begun[name as keyof LocalForm]) || (name === 'projectId' && hasOtherCategory)
  const entered = Object.fromEntries(Object.entries(values).filter(isEntered))
  return { text: form.taskName, entered }
}
