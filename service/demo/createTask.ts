import { escapeMarkup } from '../../src/i18n/escapeMarkup'
import { getFeedItemId } from '../entities/ids'
import type { TaskRecord } from '../entities/records'
import { type Demo, demoId, userId, type When } from './Demo'
import { taskId } from './taskId'
import type { PersonKey } from './team'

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
  start?: When
  due?: When
  repeats?: 'DAY' | 'WEEK' | 'MONTH'
  tags?: string[]
  importance?: 'HIGH' | 'VHIGH'
  urgency?: 'HIGH' | 'VHIGH'
  size?: 'SMALL' | 'LARGE'
  /** Rich notes as HTML. */
  notes?: string
  /** Items that begin with "x " are done. */
  checklist?: string[]
  /** Who wrote what, how many hours ago. */
  comments?: [PersonKey, string, number][]
  /** Planner zones by person. */
  zones?: Partial<Record<PersonKey, 'NOW' | 'NEXT' | 'LATER'>>
  /** Name of a cover picture. */
  picture?: string
  links?: [name: string, url: string][]
  importantDates?: [note: string, day: When][]
  milestone?: boolean
}

export interface Place {
  projectId: string | null
  groupId: string | null
  place: number | null
}

/** Adds a task with the history that led to its present state. */
export function addTask(demo: Demo, board: string, row: TaskRow, at: Place): TaskRecord {
  const { name, created = 12, by = 'ellen', assigned = [] } = row
  const _id = taskId(board, name)
  const task = demo.add('TASK', {
    _id,
    createdAt: demo.ago(created),
    createdBy: userId(by),
    name,
    notes: '',
    tinymceNotes: row.notes ?? null,
    userIdEditingTinymceNotes: null,
    position: null,
    assigned: assigned.map((key) => ({
      userId: userId(key),
      byUserId: userId(by),
      addedAt: demo.ago(created),
    })),
    followers: [...new Set([by, ...assigned])].map((key) => ({ userId: userId(key) })),
    projectId: at.projectId,
    groupId: at.groupId,
    projectListPosition: at.place,
    urgencyListPosition: at.place,
    importance: row.importance ?? 'NORMAL',
    urgency: row.urgency ?? 'NORMAL',
    size: row.size ?? 'MEDIUM',
    tags: row.tags ?? [],
    milestone: row.milestone === true,
    coverImage: row.picture ? getCover(demo, row.picture) : null,
    ...getProgress(demo, row, by),
    ...getDates(demo, row),
    ...getLists(demo, _id, row, by),
  })
  addHistory(demo, task)
  return task
}

function getProgress(demo: Demo, row: TaskRow, by: PersonKey) {
  const { status = 'NOT_STARTED', completed = 3, assigned = [] } = row
  const isArchived = status === 'ARCHIVED'
  const isDone = isArchived || status === 'COMPLETED'
  const percent = row.percent ?? (status === 'IN_PROGRESS' ? 40 : 0)
  return {
    status,
    percentComplete: isDone ? 100 : percent,
    completedAt: isDone ? demo.ago(completed) : null,
    completedBy: isDone ? userId(assigned[0] ?? by) : null,
    archivedAt: isArchived ? demo.ago(completed - 1) : null,
    archivedBy: isArchived ? userId(by) : null,
    congrats: [],
    congratsSeen: {},
  }
}

function getDates(demo: Demo, row: TaskRow) {
  const dueAt = row.due === undefined ? null : demo.date(row.due)
  return {
    startAt: row.start === undefined ? null : demo.date(row.start),
    dueAt,
    repeats: row.repeats && dueAt ? { type: row.repeats, frequency: 1, start: dueAt } : null,
    schedule: getSchedule(row),
    zones: getZones(row),
  }
}

function getLists(demo: Demo, _id: string, row: TaskRow, by: PersonKey) {
  const stamp = { addedBy: userId(by), addedAt: demo.ago(row.created ?? 12) }
  return {
    subtasks: (row.checklist ?? []).map((item, at) => ({
      _id: demoId(`item ${_id} ${at}`),
      ...stamp,
      name: item.replace(/^x /, ''),
      status: item.startsWith('x ') ? 'COMPLETED' : 'NOT_STARTED',
      listPosition: at * 1024,
    })),
    attachments: (row.links ?? []).map(([filename, url]) => ({
      _id: demoId(`link ${_id} ${url}`),
      ...stamp,
      type: 'LINK',
      filename,
      url,
    })),
    comments: (row.comments ?? []).map(([writer, text, hours], at) => ({
      _id: demoId(`comment ${_id} ${at}`),
      addedBy: userId(writer),
      addedAt: demo.ago(0, hours),
      text: escapeMarkup(text),
      notifiedUsers: [],
      attachments: [],
    })),
    importantDates: (row.importantDates ?? []).map(([notes, when]) => ({
      _id: demoId(`date ${_id} ${notes}`),
      notes,
      startAt: demo.date(when),
      endAt: null,
    })),
  }
}

const getCover = ({ origin }: Demo, picture: string) => ({
  largeUrl: `${origin}/pictures/${picture}.png`,
  smallUrl: null,
  hideTaskName: false,
})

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

const getZones = ({ zones = {}, created = 12 }: TaskRow) =>
  Object.fromEntries(
    Object.entries(zones).map(([key, zone]) => [
      userId(key as PersonKey),
      { zone, listPosition: created * 1024 },
    ]),
  )

/** Feed items as the service writes them: what happened, and who did it. */
function addHistory(demo: Demo, task: TaskRecord): void {
  const add = (type: string, by: string, createdAt: string, text: string, data: object = {}) => {
    const id = demoId(`feed ${task._id} ${type} ${createdAt}`)
    const person = demo.context.store.get('USER', by)
    demo.add('TASK_FEED_ITEM', {
      _id: getFeedItemId(Date.parse(createdAt), id),
      createdAt,
      type,
      taskId: task._id,
      projectId: task.projectId,
      text,
      user: {
        _id: by,
        fullname: person?.fullname,
        avatarUrl: null,
        avatarPalette: person?.avatarPalette,
      },
      data: { i18nCompatible: true, ...data },
    })
  }
  add('CREATE', task.createdBy ?? '', task.createdAt, 'Created.')
  for (const { _id: value, addedBy, addedAt, text } of task.comments) {
    add('UPDATE_COMMENTS_ADD', addedBy, addedAt, text, { value })
  }
  if (task.completedAt) {
    const data = { oldValue: 'IN_PROGRESS', value: 'COMPLETED' }
    const text = 'Changed status from In Progress to Completed.'
    add('UPDATE_STATUS', String(task.completedBy), String(task.completedAt), text, data)
  }
}
