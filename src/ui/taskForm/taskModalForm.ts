import { ServerTime } from '../../basics/serverTime'
import type { EntityManager } from '../../entities/EntityManager'
import type { TextKey } from '../../i18n/tables'
import type { UserDate } from '../../models/attributeTypes'
import type { ProjectModel } from '../../models/boards/ProjectModel'
import { listContactIds } from '../../models/people/contacts'
import { getUserSetting } from '../../models/people/userSettings'
import type { DateName } from '../../models/tasks/dates/taskDates'
import { toUserDate } from '../../models/tasks/dates/userDates'
import type { Assignment } from '../../models/tasks/taskAttributes'
import type { DateView, LocalDate } from '../dates/dateTimeModalValue'
import { listBoards } from '../pickers/listBoards'

// The rules of the form for a new task, or for the place that a task goes to.

export type TaskModalView =
  | 'ADD_TASK_TO_PROJECT'
  | 'ADD_TASK_TO_CALENDAR_START'
  | 'ADD_TASK_TO_CALENDAR_DUE'
  | 'ADD_TASK_TO_ZONE'
  | 'DUPLICATE_TASK'
  | 'MOVE_TASK'
  | 'MOVE_TASK_FROM_INBOX'

interface ViewSettings {
  title: TextKey
  /** What the button that hands the values over says. */
  action: TextKey
  /** Else the task is there already, and only its place is asked for. */
  isNewTask?: boolean
  hasBoard?: boolean
  hasCategory?: boolean
  hasAssignees?: boolean
  date?: DateName
}

const newTask = { title: 'New Task', action: 'ADD', isNewTask: true } as const
const place = { hasBoard: true, hasCategory: true } as const

/** What each view asks for. */
export const viewSettings: Readonly<Record<TaskModalView, ViewSettings>> = {
  ADD_TASK_TO_PROJECT: { ...newTask, hasCategory: true, hasAssignees: true },
  ADD_TASK_TO_CALENDAR_START: { ...newTask, ...place, date: 'startAt' },
  ADD_TASK_TO_CALENDAR_DUE: { ...newTask, ...place, date: 'dueAt' },
  ADD_TASK_TO_ZONE: newTask,
  DUPLICATE_TASK: { title: 'Duplicate Task', action: 'DUPLICATE TASK', ...place },
  MOVE_TASK: { title: 'Move Task', action: 'MOVE TASK', ...place },
  MOVE_TASK_FROM_INBOX: { title: 'New Task in Inbox', action: 'MOVE TASK', ...place },
}

type Dates = Record<DateName, LocalDate | null>

export interface TaskFormState extends Dates {
  taskName: string
  projectId: string | null
  groupId: string | null
  /** The form was opened for a template. */
  isTemplate: boolean
  /** Ids of users. */
  assigned: readonly string[]
  alwaysAssignUserToTask: boolean
}

/** What the views that only choose a place hand over; all others add the rest. */
export interface TaskModalValues {
  projectId: string
  groupId: string | null
  taskName?: string
  assignments?: Assignment[]
  alwaysAssignUserToTask?: boolean
  startAt?: UserDate | null
  dueAt?: UserDate | null
  repeats?: null
}

export interface InitialValues {
  viewType: TaskModalView
  initialProjectId?: string | null
  initialGroupId?: string | null
  initialStartAt?: LocalDate | null
  initialDueAt?: LocalDate | null
}

export function startForm(initial: InitialValues, entityManager: EntityManager): TaskFormState {
  const { viewType, initialProjectId, initialGroupId = null } = initial
  const { user } = entityManager
  const initialBoard = entityManager.getCollection('PROJECT').get(initialProjectId)
  const isTemplate = initialBoard?.isTypeTemplate() ?? false
  const board = initialBoard?.isArchived() === false ? initialBoard : undefined
  const projectId = (board ?? findOtherBoard(viewType, isTemplate, entityManager))?.id ?? null
  const alwaysAssignUserToTask = getUserSetting(user, 'alwaysAssignUserToTask')
  const isMine = alwaysAssignUserToTask || viewType === 'ADD_TASK_TO_ZONE'
  return {
    taskName: '',
    projectId,
    groupId: isCategoryOf(projectId, initialGroupId, entityManager) ? initialGroupId : null,
    isTemplate,
    assigned: isMine && user ? [user.id] : [],
    alwaysAssignUserToTask,
    startAt: initial.initialStartAt ?? null,
    dueAt: initial.initialDueAt ?? null,
  }
}

function findOtherBoard(
  viewType: TaskModalView,
  isTemplate: boolean,
  entityManager: EntityManager,
): ProjectModel | undefined {
  const inbox =
    viewType === 'ADD_TASK_TO_ZONE' ? entityManager.getCollection('PROJECT').findInbox() : undefined
  return inbox ?? listBoards(isTemplate ? 'TEMPLATE' : 'NORMAL', false, entityManager)[0]
}

function isCategoryOf(
  projectId: string | null,
  groupId: string | null,
  entityManager: EntityManager,
): boolean {
  const group = entityManager.getCollection('GROUP').get(groupId)
  return group?.get('projectId') === projectId && !group?.isArchived(entityManager)
}

// People

/** Who can get a task of the board: its members, or without a board the user's contacts. */
export function listAssignableUserIds(
  projectId: string | null,
  entityManager: EntityManager,
): string[] {
  const board = entityManager.getCollection('PROJECT').get(projectId)
  const userIds = board ? board.getSortedMemberUserIds() : listContactIds(entityManager.user)
  return userIds.filter((userId) => userId !== null)
}

/** Those just chosen stand first. */
export const addAssignees = (form: TaskFormState, userIds: readonly string[]): TaskFormState => ({
  ...form,
  assigned: [...new Set([...userIds, ...form.assigned])],
})

export const withoutAssignee = (form: TaskFormState, userId: string): TaskFormState => ({
  ...form,
  assigned: form.assigned.filter((each) => each !== userId),
})

/** Also gives this task to the user, or takes it away. */
export function changeAlwaysAssign(
  form: TaskFormState,
  isOn: boolean,
  userId: string,
): TaskFormState {
  const changed = { ...form, alwaysAssignUserToTask: isOn }
  if (!isOn) return withoutAssignee(changed, userId)
  return form.assigned.includes(userId) ? changed : addAssignees(changed, [userId])
}

export function changeBoard(
  form: TaskFormState,
  projectId: string | null,
  entityManager: EntityManager,
): TaskFormState {
  if (projectId === form.projectId) return form
  const members = new Set(listAssignableUserIds(projectId, entityManager))
  const assigned = form.assigned.filter((userId) => members.has(userId))
  return { ...form, projectId, groupId: null, assigned }
}

// Dates

/**
 * Takes what a date dialog gives; null removes the date. Where the form holds both dates, the other
 * one follows: the task never ends before it starts, and a date that is changed, not new, makes the
 * other one a time or a whole day too.
 */
export function changeDate<Form extends Dates>(
  form: Form,
  name: DateName,
  view: DateView,
  picked: LocalDate | null,
): Form {
  const otherName = name === 'startAt' ? 'dueAt' : 'startAt'
  const other = form[otherName]
  if (!picked || !other) return { ...form, [name]: picked }
  const isNew = form[name] === null
  const takesTime = isNew && other.hasTime
  const date = takesTime ? setTime(picked.date, other.date) : picked.date
  const hasTime = takesTime || picked.hasTime
  const givesTime =
    view === 'DATE' ? picked.hasTime && !other.hasTime : picked.hasTime !== other.hasTime
  const isInOrder = name === 'startAt' ? other.date >= date : other.date <= date
  const kept = givesTime ? setTime(other.date, picked.date) : other.date
  return {
    ...form,
    [name]: { date, hasTime },
    [otherName]: { date: isInOrder ? kept : date, hasTime: isNew ? other.hasTime : hasTime },
  }
}

function setTime(day: Date, time: Date): Date {
  const date = new Date(day)
  date.setHours(time.getHours(), time.getMinutes(), 0, 0)
  return date
}

// The end

export type TaskFormErrors = Partial<Record<'taskName' | 'projectId' | 'groupId', TextKey>>

/** Others may have taken the board or the category away while the form was open. */
export function findErrors(
  form: TaskFormState,
  viewType: TaskModalView,
  entityManager: EntityManager,
): TaskFormErrors {
  const { taskName, projectId, groupId } = form
  const errors: TaskFormErrors = {}
  const board = entityManager.getCollection('PROJECT').get(projectId)
  if (viewSettings[viewType].isNewTask && !taskName.trim()) errors.taskName = 'Please enter a name'
  if (!board || board.isArchived()) errors.projectId = 'Please choose a Task Board'
  else if (groupId !== null && !isCategoryOf(projectId, groupId, entityManager)) {
    errors.groupId = 'Please choose a category'
  }
  return errors
}

/** Of a form without errors. */
export function getValues(
  form: TaskFormState,
  viewType: TaskModalView,
  byUserId: string,
): TaskModalValues {
  const { projectId, groupId, taskName, startAt, dueAt, alwaysAssignUserToTask } = form
  const values = { projectId: projectId ?? '', groupId }
  if (!viewSettings[viewType].isNewTask) return values
  const addedAt = ServerTime.timestamp()
  return {
    ...values,
    taskName: taskName.trim(),
    assignments: form.assigned.map((userId) => ({ byUserId, userId, addedAt })),
    alwaysAssignUserToTask,
    startAt: startAt && toUserDate(startAt),
    dueAt: dueAt && toUserDate(dueAt),
    repeats: null,
  }
}
