import { deepCopy } from '../basics/deepCopy'
import { ServerTime } from '../basics/serverTime'
import { newId } from '../platform/random'
import type { Begun } from '../sync/messages'
import type { EntityType } from './EntityTypes'
import type { Patch } from './patchEngine'

/** Every message type of the protocol; some are only sent, some only received, some neither. */
const Types = {
  CREATE_ENTITY: 'CREATE_ENTITY',
  UPDATE_ENTITY: 'UPDATE_ENTITY',
  DELETE_ENTITY: 'DELETE_ENTITY',
  SYNC_RESULTS: 'SYNC_RESULTS',
  RELOAD_ENTITY: 'RELOAD_ENTITY',
  ADD_PROJECT_MEMBERS: 'ADD_PROJECT_MEMBERS',
  ADD_PAPER_MEMBERS: 'ADD_PAPER_MEMBERS',
  ADD_PROJECT_BOARD_MEMBERS: 'ADD_PROJECT_BOARD_MEMBERS',
  ADD_DISCUSSION_MEMBERS: 'ADD_DISCUSSION_MEMBERS',
  CONVERT_TASK_TO_GROUP: 'CONVERT_TASK_TO_GROUP',
  MOVE_TASK: 'MOVE_TASK',
  DUPLICATE_TASK: 'DUPLICATE_TASK',
  IMPORT_TEMPLATE_INTO_PROJECT_BOARD: 'IMPORT_TEMPLATE_INTO_PROJECT_BOARD',
  IMPORT_TEMPLATE_INTO_PROJECT: 'IMPORT_TEMPLATE_INTO_PROJECT',
  IMPORT_TEMPLATE_INTO_PAPER: 'IMPORT_TEMPLATE_INTO_PAPER',
  IMPORT_VINDREL_INTO_PROJECT: 'IMPORT_VINDREL_INTO_PROJECT',
  DISMISS_ALL_NOTIFICATIONS: 'DISMISS_ALL_NOTIFICATIONS',
  ADD_CONTACTS: 'ADD_CONTACTS',
  RETRIEVE_CONTACT_TASKS: 'RETRIEVE_CONTACT_TASKS',
  CASCADE_STYLES: 'CASCADE_STYLES',
  SYNC_POSITIONS: 'SYNC_POSITIONS',
  UPDATE_IMPORTANCE: 'UPDATE_IMPORTANCE',
  UPDATE_USER_LANGUAGE: 'UPDATE_USER_LANGUAGE',
  PASTE_PAPERITEMS: 'PASTE_PAPERITEMS',
  INVITE_TO_PRESENTATION: 'INVITE_TO_PRESENTATION',
  UPDATE_LAYOUT: 'UPDATE_LAYOUT',
  CONVERT_PAPER_ITEM_TO_PAPER: 'CONVERT_PAPER_ITEM_TO_PAPER',
} as const

export type MessageType = keyof typeof Types

/** One unit of synchronisation with the server: a change of an entity, or a request. */
export class Message {
  static readonly Types = Types

  static BuildBaseMessage(clientId: string, type: MessageType): Message {
    return new Message(clientId, type)
  }

  static BuildCreateEntityMessage(
    clientId: string,
    entityType: EntityType,
    attributes: Record<string, unknown>,
  ): Message {
    const message = new Message(clientId, Types.CREATE_ENTITY)
    message.timestamp = String(attributes.createdAt)
    message.data = { type: entityType, attributes: deepCopy(attributes), version: 1 }
    return message
  }

  /** The message holds its own copy: callers may go on adding to the list that they passed. */
  static BuildUpdateEntityMessage(
    clientId: string,
    entityType: EntityType,
    id: string,
    patches: readonly Patch[],
  ): Message {
    const message = new Message(clientId, Types.UPDATE_ENTITY)
    message.data = { type: entityType, id, patches: deepCopy(patches) }
    return message
  }

  readonly _id = newId()

  timestamp: string = ServerTime.timestamp()

  readonly clientId: string

  readonly type: MessageType

  data: Record<string, unknown> = {}

  begun?: Begun

  copiedIds?: string[]

  constructor(clientId: string, type: MessageType) {
    this.clientId = clientId
    this.type = type
  }
}
