import type { EntityType } from '../../src/entities/EntityTypes'
import type { UserDate } from '../../src/models/attributeTypes'
import { badRequest } from '../http/answers'
import type { EntityRecord } from './records'

type Kind =
  'text' | 'reference' | 'flag' | 'date' | 'map' | 'records' | 'people' | 'members' | 'texts'

const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value)

const isListOf = (value: unknown, test: (element: unknown) => boolean) =>
  Array.isArray(value) && value.every(test)

const isText = (value: unknown): value is string => typeof value === 'string'

const isReference = (value: unknown) => value === null || isText(value)

export const isUserDate = (value: unknown): value is UserDate =>
  isRecord(value) && isText(value.date) && !Number.isNaN(Date.parse(value.date))

const isPerson = (value: unknown): value is Record<string, unknown> =>
  isRecord(value) && isReference(value.userId ?? null)

const groups = new Set<unknown>(['ADMIN', 'DEFAULT', 'ASSIGNED_TASKS', 'READ_ONLY'])

const isMember = (value: unknown) =>
  isPerson(value) && groups.has(value.permissionGroup ?? 'DEFAULT')

const kinds: Record<Kind, { isValid: (value: unknown) => boolean; getBlank: () => unknown }> = {
  text: { isValid: isText, getBlank: () => '' },
  reference: { isValid: isReference, getBlank: () => null },
  flag: { isValid: (value) => typeof value === 'boolean', getBlank: () => false },
  date: {
    isValid: (value) => value === null || value === undefined || isUserDate(value),
    getBlank: () => null,
  },
  map: { isValid: isRecord, getBlank: () => ({}) },
  records: { isValid: (value) => isListOf(value, isRecord), getBlank: () => [] },
  people: { isValid: (value) => isListOf(value, isPerson), getBlank: () => [] },
  members: { isValid: (value) => isListOf(value, isMember), getBlank: () => [] },
  texts: { isValid: (value) => isListOf(value, isText), getBlank: () => [] },
}

type Shape = Record<string, Kind>

const common: Shape = { deleted: 'flag' }

const document: Shape = {
  name: 'text',
  type: 'text',
  ownerUserId: 'text',
  members: 'members',
  archived: 'flag',
  visibility: 'text',
}

/**
 * The attributes that this service and every client's lists rely on. All others are kept as they
 * come.
 */
const shapes: Record<EntityType, Shape> = {
  USER: {
    fullname: 'text',
    contacts: 'people',
    discussions: 'map',
    seenInfoMessages: 'texts',
    settings: 'map',
    tags: 'texts',
    publicPapers: 'records',
    publicProjects: 'records',
    publicProjectBoards: 'records',
    projectSettings: 'records',
    paperSettings: 'records',
    projectBoardSettings: 'records',
    projectSettings2: 'map',
    paperSettings2: 'map',
    projectBoardSettings2: 'map',
  },
  PROJECT: document,
  PAPER: document,
  PROJECT_BOARD: document,
  GROUP: {
    name: 'text',
    projectId: 'text',
    parentId: 'reference',
    style: 'text',
    archived: 'flag',
  },
  TASK: {
    name: 'text',
    status: 'text',
    projectId: 'reference',
    groupId: 'reference',
    assigned: 'people',
    followers: 'people',
    tags: 'texts',
    startAt: 'date',
    dueAt: 'date',
    subtasks: 'records',
    attachments: 'records',
    comments: 'records',
    importantDates: 'records',
    congrats: 'people',
    schedule: 'map',
    zones: 'map',
    congratsSeen: 'map',
  },
  PAPER_ITEM: {
    type: 'text',
    paperId: 'text',
    parentId: 'reference',
    linkedEntities: 'records',
    categoryMembers: 'texts',
    comments: 'records',
    reactions: 'records',
    attachments: 'records',
  },
  PROJECT_BOARD_ITEM: {
    type: 'text',
    projectBoardId: 'text',
    parentId: 'reference',
    comments: 'records',
    reactions: 'records',
    attachments: 'records',
  },
  DISCUSSION: {
    type: 'text',
    parentId: 'reference',
    members: 'people',
    attachments: 'records',
    lastDiscussionMessageCreatedAt: 'reference',
    lastSeenDiscussionMessageCreatedAts: 'map',
  },
  DISCUSSION_MESSAGE: {
    type: 'text',
    discussionId: 'text',
    text: 'text',
    reactions: 'records',
    notifiedUsers: 'people',
  },
  DEPENDENCY: { projectId: 'text', predecessorTaskId: 'text', successorTaskId: 'text' },
  REMINDER: { taskId: 'text', userId: 'text', remindAt: 'date', processed: 'flag' },
  DATE_REMINDER: {
    entityId: 'text',
    userId: 'text',
    type: 'text',
    data: 'map',
    remindAt: 'reference',
    processed: 'flag',
  },
  TASK_FEED_ITEM: { type: 'text', reactions: 'records', data: 'map' },
  NOTIFICATION: { type: 'text', userId: 'text', dismissed: 'flag', data: 'map' },
  USER_TASK_DATA: { taskId: 'text', userId: 'text', data: 'map' },
  IMPORT_JOB: {},
  EXPORT_JOB: {},
}

/** Refuses a record in which one of these attributes holds something else. */
export function checkShape(type: EntityType, record: EntityRecord, attributes?: string[]): void {
  const shape: Shape = { ...common, ...shapes[type] }
  for (const attribute of attributes ?? Object.keys(shape)) {
    const kind = Object.hasOwn(shape, attribute) ? shape[attribute] : undefined
    if (kind && !kinds[kind].isValid(record[attribute])) {
      throw badRequest(`"${attribute}" of ${type} has to be of the kind "${kind}".`)
    }
  }
}

/** Where a blank would mean nothing. */
const standards: Partial<Record<EntityType, Record<string, unknown>>> = {
  TASK: { status: 'NOT_STARTED' },
  GROUP: { style: 'STYLE_1' },
  PROJECT: { type: 'NORMAL', visibility: 'PRIVATE' },
  PAPER: { type: 'NORMAL', visibility: 'PRIVATE' },
  PROJECT_BOARD: { type: 'NORMAL', visibility: 'PRIVATE' },
  DISCUSSION_MESSAGE: { type: 'USER' },
}

type Blank = [name: string, getValue: () => unknown]

const blanks = new Map<EntityType, Blank[]>()

function getBlanks(type: EntityType): Blank[] {
  const known = blanks.get(type)
  if (known) return known
  const standard = Object.entries(standards[type] ?? {})
  const list = [
    ...Object.entries({ ...common, ...shapes[type] }).map(
      ([name, kind]): Blank => [name, kinds[kind].getBlank],
    ),
    ...standard.map(([name, value]): Blank => [name, () => value]),
  ]
  blanks.set(type, list)
  return list
}

/** The record, completed by these attributes where it lacks them. */
export function fillBlanks<R extends EntityRecord>(type: EntityType, record: object): R {
  const filled: Record<string, unknown> = {}
  for (const [name, getValue] of getBlanks(type)) filled[name] = getValue()
  return Object.assign(filled, record) as R
}
