import type { MessageType } from '../../../entities/Message'
import { log } from '../../../log'
import type { Controller } from '../Controller'
import { createEntity, updateEntity } from './entityMessages'
import {
  cascadeStyles,
  convertPaperItemToPaper,
  updateImportance,
  updateLayout,
} from './mapMessages'
import type { ProcessRequest } from './messageWork'
import { MessageWork } from './messageWork'
import { dismissAllNotifications, reloadEntity, retrieveContactTasks } from './serviceMessages'
import { applySyncResults } from './syncResults'

type Branch = (controller: Controller, work: MessageWork) => void

const branches: Partial<Record<MessageType, Branch>> = {
  CREATE_ENTITY: createEntity,
  UPDATE_ENTITY: updateEntity,
  SYNC_RESULTS: applySyncResults,
  RELOAD_ENTITY: reloadEntity,
  RETRIEVE_CONTACT_TASKS: retrieveContactTasks,
  DISMISS_ALL_NOTIFICATIONS: dismissAllNotifications,
  CASCADE_STYLES: cascadeStyles,
  UPDATE_LAYOUT: updateLayout,
  SYNC_POSITIONS: updateLayout,
  UPDATE_IMPORTANCE: updateImportance,
  CONVERT_PAPER_ITEM_TO_PAPER: convertPaperItemToPaper,
}

/** Applies one message to the entity store; `done` runs on a later turn, once it is finished. */
export function processMessage(
  controller: Controller,
  request: ProcessRequest,
  done: () => void,
): void {
  const { type, data, _id } = request.message
  log('CTRL:processMessage: got message', type, data?.type, _id)
  const work = new MessageWork(request, done)
  const branch = Object.hasOwn(branches, type) ? branches[type as MessageType] : undefined
  if (branch) {
    branch(controller, work)
    return
  }
  log('CTRL:processMessage: skipping unknown message type', type)
  work.finish()
}
