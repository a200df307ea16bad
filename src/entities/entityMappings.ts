import { log } from '../log'
import type { EntityAttributes } from './BaseModel'
import type { EntityType } from './EntityTypes'

/** The body of an answer that holds entities, under the names of the mappings. */
export type EntityPayload = Record<string, unknown>

export type EntityMapping = {
  readonly type: EntityType
  /** The member of an answer that holds one entity of the type. */
  readonly singular: string
  /** The member that holds a list. */
  readonly plural: string
}

const map = (type: EntityType, singular: string, plural = `${singular}s`): EntityMapping => ({
  type,
  singular,
  plural,
})

/** The order in which every load takes the types, so that a listener finds what an entity needs. */
const MAPPINGS: readonly EntityMapping[] = [
  map('USER', 'user'),
  map('PROJECT', 'project'),
  map('PAPER', 'paper'),
  map('PROJECT_BOARD', 'projectBoard'),
  map('DISCUSSION', 'discussion'),
  map('DISCUSSION_MESSAGE', 'discussionMessage'),
  map('GROUP', 'group'),
  map('TASK', 'task'),
  map('NOTIFICATION', 'notification'),
  map('TASK_FEED_ITEM', 'taskFeedItem'),
  map('REMINDER', 'reminder'),
  map('DATE_REMINDER', 'dateReminder'),
  map('DEPENDENCY', 'dependency', 'dependencies'),
  map('USER_TASK_DATA', 'userTaskData'),
  map('PAPER_ITEM', 'paperItem'),
  map('IMPORT_JOB', 'importJob'),
  map('EXPORT_JOB', 'exportJob'),
  map('PROJECT_BOARD_ITEM', 'projectBoardItem'),
]

export const getEntityMappings = (): readonly EntityMapping[] => MAPPINGS

function getMapping(type: EntityType): EntityMapping {
  const mapping = MAPPINGS.find((each) => each.type === type)
  if (!mapping) throw new Error(`unable to find entityType=${type} in mapping`)
  return mapping
}

export const mapEntityTypeToPlural = (type: EntityType): string => getMapping(type).plural

const getMembers = (payload: unknown): EntityPayload =>
  typeof payload === 'object' && payload !== null ? (payload as EntityPayload) : {}

const isEntity = (value: unknown): value is EntityAttributes =>
  typeof value === 'object' && typeof (value as { _id?: unknown } | null)?._id === 'string'

type PayloadPart = {
  single: EntityAttributes | null
  /** Null when the payload says nothing about the type. */
  list: EntityAttributes[] | null
}

/** Reads what an answer of the server holds of one type; what is no entity is left out. */
export function readPayload(
  payload: unknown,
  { type, singular, plural }: EntityMapping,
): PayloadPart {
  const { [singular]: single, [plural]: list } = getMembers(payload)
  return {
    single: isEntity(single) ? single : null,
    list: Array.isArray(list) ? list.filter((value) => isEntity(value) || skip(type)) : null,
  }
}

function skip(type: EntityType): false {
  log('EM: skipping a record without an id', type)
  return false
}

/** The entities of a type that an answer of the server lists, in its order. */
export const listInPayload = (payload: unknown, type: EntityType): EntityAttributes[] =>
  readPayload(payload, getMapping(type)).list ?? []

/** The attributes of one entity, as an answer of the server holds them. */
export function findInPayload(
  payload: unknown,
  type: EntityType,
  id: string,
): EntityAttributes | undefined {
  const { single, list } = readPayload(payload, getMapping(type))
  return single?._id === id ? single : list?.find(({ _id }) => _id === id)
}
