import { useState } from 'react'
import { readDraft } from '../../app/drafts'
import { isEqual } from '../../app/isEqual'
import type { EntityManager } from '../../entities/EntityManager'
import { dayjs } from '../../i18n/dayjs'
import { useEntityManager } from '../base/useEntityManager'
import { useKeptDraft } from '../base/useKeptDraft'
import type { LocalDate } from '../dates/dateTimeModalValue'
import { type InitialValues, startForm, type TaskFormState, viewSettings } from './taskModalForm'

/** A form that ended without a word from the user. */
interface KeptForm {
  /** The name of the task: all that can be copied once the board has gone. */
  text: string
  /** What the user had entered. All else is as the next form begins. */
  entered: Partial<TaskFormState>
}

/** The values of the form. Those of a new task outlive its screen and the app, until it is made or cancelled. */
export function useTaskForm(initial: InitialValues) {
  const entityManager = useEntityManager()
  const [begun] = useState(() => startForm(initial, entityManager))
  const place = getPlace(initial, entityManager)
  const [form, setForm] = useState(() => ({ ...begun, ...readEntered(place, entityManager) }))
  const forget = useKeptDraft(place, getKept(form, begun))
  return { form, setForm, forget }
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

function readEntered(
  place: string | undefined,
  { user }: EntityManager,
): Partial<TaskFormState> | undefined {
  const entered = place && user && readDraft<KeptForm>(user.id, place)?.entered
  if (!entered) return undefined
  for (const name of ['startAt', 'dueAt'] as const) {
    const value = entered[name]
    if (value) entered[name] = { ...value, date: new Date(value.date) }
  }
  return entered
}

/** Without a name nobody would know the form again, and their next task would get the people of this one. */
function getKept(form: TaskFormState, begun: TaskFormState): KeptForm | null {
  if (!form.taskName.trim()) return null
  // That is a setting, which may be another one by the next time.
  const { alwaysAssignUserToTask: _, ...values } = form
  // The next form may begin with another board, which lacks the category.
  const hasOtherCategory = form.groupId !== begun.groupId
  const isEntered = ([name, value]: [string, unknown]) =>
    !isEqual(value, begun[name as keyof TaskFormState]) ||
    (name === 'projectId' && hasOtherCategory)
  const entered = Object.fromEntries(Object.entries(values).filter(isEntered).map(inLocalTime))
  return { text: form.taskName, entered }
}

/** A date waits without its time zone: the form shows the same day and time after a journey. */
function inLocalTime([name, value]: [string, unknown]): [string, unknown] {
  if (!value || (name !== 'startAt' && name !== 'dueAt')) return [name, value]
  const { date, hasTime } = value as LocalDate
  return [name, { date: dayjs(date).format('YYYY-MM-DDTHH:mm'), hasTime }]
}
