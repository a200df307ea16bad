import type { TaskRecord } from '../entities/records'
import type { CommentRow } from './comments'
import { type Demo, userId, type When } from './Demo'
import { addTaskHistory } from './taskHistory'
import { taskId } from './taskId'
import { createTaskParts } from './taskParts'
import type { PersonKey } from './team'

type RepeatType = 'DAY' | 'WEEKDAY' | 'WEEK' | 'MONTH' | 'YEAR'

export interface TaskRow {
  name: string
  status?: 'IN_PROGRESS' | 'COMPLETED' | 'ON_HOLD' | 'ARCHIVED'
  percent?: number
  /** Days since it was made. */
  created?: number
  /** Days since it was completed. */
  completed?: number
  by?: PersonKey
  assigned?: PersonKey[]
  /** Those who follow it besides its maker and whom it is assigned to. */
  followers?: PersonKey[]
  start?: When
  due?: When
  /** Every so many days, weeks, … when not each of them. */
  repeats?: RepeatType | [RepeatType, frequency: number]
  tags?: string[]
  importance?: 'HIGH' | 'VHIGH'
  urgency?: 'HIGH' | 'VHIGH'
  size?: 'SMALL' | 'LARGE'
  /** Rich notes as HTML. Pictures of the service stand there without its address. */
  notes?: string
  /** Items that begin with "x " are done. */
  checklist?: string[]
  comments?: CommentRow[]
  /** Planner zones by person. */
  zones?: Partial<Record<PersonKey, 'NOW' | 'NEXT' | 'LATER'>>
  /** Name of a cover picture, which may stand without the task's name. */
  picture?: string
  hidesName?: boolean
  links?: [name: string, url: string][]
  /** Names of uploaded files. */
  files?: string[]
  importantDates?: [note: string, day: When, end?: When][]
  milestone?: boolean
  congrats?: PersonKey[]
}

interface Place {
  projectId: string | null
  groupId: string | null
  place: number | null
}

/** Adds a task with the history that led to its present state. */
export function addTask(demo: Demo, board: string, row: TaskRow, at: Place): TaskRecord {
  const { name, created = 12, by = 'ellen', assigned = [], followers = [] } = row
  const _id = taskId(board, name)
  const task = demo.add('TASK', {
    _id,
    createdAt: demo.ago(created),
    createdBy: userId(by),
    name,
    notes: '',
    tinymceNotes: row.notes?.replaceAll('src="/', `src="${demo.origin}/`) ?? null,
    userIdEditingTinymceNotes: null,
    position: null,
    assigned: assigned.map((key) => ({
      userId: userId(key),
      byUserId: userId(by),
      addedAt: demo.ago(created),
    })),
    followers: [...new Set([by, ...assigned, ...followers])].map((key) => ({
      userId: userId(key),
    })),
    projectId: at.projectId,
    groupId: at.groupId,
    projectListPosition: at.place,
    urgencyListPosition: at.place,
    importance: row.importance ?? 'NORMAL',
    urgency: row.urgency ?? 'NORMAL',
    size: row.size ?? 'MEDIUM',
    tags: row.tags ?? [],
    milestone: row.milestone === true,
    ...getProgress(demo, row, by),
    ...getDates(demo, row),
    ...createTaskParts(demo, _id, row, by),
  })
  addTaskHistory(demo, task)
  return task
}

function getProgress(demo: Demo, row: TaskRow, by: PersonKey) {
  const { status = 'NOT_STARTED', completed = 3, assigned = [], congrats = [] } = row
  const isArchived = status === 'ARCHIVED'
  const isDone = isArchived || status === 'COMPLETED'
  const percent = row.percent ?? (status === 'IN_PROGRESS' ? 40 : 0)
  return {
    status,
    percentComplete: isDone ? 100 : percent,
    completedAt: isDone ? demo.ago(completed) : null,
    completedBy: isDone ? userId(assigned[0] ?? by) : null,
    archivedAt: isArchived ? demo.ago(Math.max(completed - 1, completed / 2)) : null,
    archivedBy: isArchived ? userId(by) : null,
    congrats: congrats.map((key) => ({ userId: userId(key), addedAt: demo.ago(completed) })),
    congratsSeen: {},
  }
}

function getDates(demo: Demo, row: TaskRow) {
  const dueAt = row.due === undefined ? null : demo.date(row.due)
  const [type, frequency] = typeof row.repeats === 'string' ? [row.repeats, 1] : (row.repeats ?? [])
  return {
    startAt: row.start === undefined ? null : demo.date(row.start),
    dueAt,
    repeats: type && dueAt ? { type, frequency, start: dueAt } : null,
    schedule: getSchedule(row),
    zones: getZones(demo, row),
  }
}

/** Everyone's calendar shows their tasks by date, and by hour within a day. */
function getSchedule({ assigned = [], start, due }: TaskRow) {
  const toPlace = (when: When) => {
    const [days, time = '00:00'] = typeof when === 'number' ? [when] : when
    return days * 1024 + Number(time.slice(0, 2)) * 32
  }
  const places = {
    ...(start !== undefined && { listPosition: toPlace(start) }),
    ...(due !== undefined && { dueAtListPosition: toPlace(due) }),
  }
  if (Object.keys(places).length === 0) return {}
  return Object.fromEntries(assigned.map((key) => [userId(key), places]))
}

const getZones = (demo: Demo, { zones = {} }: TaskRow) =>
  Object.fromEntries(
    Object.entries(zones).map(([key, zone]) => [
      userId(key as PersonKey),
      { zone, listPosition: demo.nextPlace() },
    ]),
  )
