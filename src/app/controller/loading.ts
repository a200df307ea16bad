import type { ApiResponse, InitOptions } from '../../api/types'
import { listInPayload } from '../../entities/entityMappings'
import { noteReadRecords } from '../../entities/olderRecords'
import { i18n } from '../../i18n/i18n'
import { type KnownChats, readKnownChats } from '../../models/chats/knownChats'
import { findLateMessages, noteLateMessage } from '../../models/chats/lateMessages'
import { crashReporter } from '../../platform/crashReporter'
import { showToast } from '../../platform/toasts'
import { AppConfig } from '../appConfig'
import { log } from '../log'
import { Store } from '../store'
import type { Controller } from './Controller'
import { completeLoad, type Load } from './completeLoad'
import { type InitAnswer, readInitAnswer } from './initAnswer'
import { isUnanswered } from './isUnanswered'
import { hasUnsentChanges } from './logout'
import {
  chooseDocuments,
  fetchLateContent,
  findLateContent,
  forgetOtherDocuments,
} from './openDocuments'
import { getDeliveredIds } from './pendingMessages'
import { pollSoon } from './polling'
import { askForConnection } from './registration'
import { inSession } from './session'
import { raiseMark } from './updateMarks'

type Callback = () => void

/**
 * Fills the entity store and completes the sign-in, from the server or from the local databases.
 * Without a usable answer of the server the user is signed out, unless `onNoAnswer` deals with a
 * lost connection; `callback` doesn't run then.
 */
export function loadInitData(
  controller: Controller,
  options: InitOptions,
  callback: Callback,
  onNoAnswer?: Callback,
): void {
  const isReload = controller.needToInitData === true
  log('CTRL: loadInitData', isReload, options)
  controller.session.isLoading = true
  const load = { options, callback, isReload, deliveredIds: getDeliveredIds(controller) }
  if (isReload) loadFromServer(controller, load, onNoAnswer)
  else loadFromDatabases(controller, load)
}

function loadFromServer(controller: Controller, load: Load, onNoAnswer?: Callback): void {
  const request = (options: InitOptions) => {
    const onAnswer = (response: ApiResponse) => {
      controller.apiInitRequest = null
      const answer = readInitAnswer(response)
      if (answer) {
        replaceLocalData(controller, load, options, answer)
      } else if (onNoAnswer && isUnanswered(response)) {
        controller.session.isLoading = false
        onNoAnswer()
      } else {
        giveUp(controller, response)
      }
    }
    const { service } = controller
    controller.apiInitRequest = service.api().init(options, inSession(controller, onAnswer))
  }
  chooseDocuments(controller, load.options, inSession(controller, request))
}

function giveUp(controller: Controller, { status }: ApiResponse): void {
  log(`API Error: Unable to init. Logging out. status=${status}`)
  controller.session.isLoading = false
  // The user may choose to stay, because of unsent changes, and then goes on with the local data.
  controller.shouldProcessInboundMessageQueue = true
  showToast(i18n.t('Loading failed, please try logging in again'), 'long')
  // Nobody has asked for it: what isn't sent yet waits for the user.
  controller.logout(!hasUnsentChanges(controller), true)
}

function replaceLocalData(
  controller: Controller,
  load: Load,
  options: InitOptions,
  answer: InitAnswer,
): void {
  const { userId, undismissedNotificationCount, payload } = answer
  controller.isOnline = true
  controller.updateSyncIndicator()
  const releaseMark = Store.beginDbUpdate()
  const fill = (known: KnownChats) => {
    const { entityManager, outboundMessageManager } = controller
    for (const id of load.deliveredIds) outboundMessageManager?.confirmChange(id)
    const take = { data: payload, persistToDbCallback: releaseMark }
    const late = findLateContent(controller, options)
    const keptIds = late.map(({ id }) => id)
    const lateMessageIds = findLateMessages(payload, known)
    // What follows from the new data may be written before them: alone it would replace the earlier ones.
    entityManager?.databaseQueue.gather(() => {
      entityManager.emptyEntityDatabases(() => {})
      if (load.options.update) entityManager.updateEntities({ ...take, keptIds })
      else entityManager.loadEntities(take)
    })
    noteReadRecords()
    entityManager?.printEntitiesFromDatabase(entityManager.getCollectionKeys(), () => {})
    forgetOtherDocuments(controller, options, late)
    fetchLateContent(controller, late)
    const count = undismissedNotificationCount - countJustDismissed(controller, answer)
    completeLoad(controller, { ...load, options }, userId, count)
    for (const id of lateMessageIds) {
      const message = entityManager?.getCollection('DISCUSSION_MESSAGE').get(id)
      if (entityManager && message) noteLateMessage(message, entityManager)
    }
  }
  const lookBack = () =>
    readKnownChats(controller.entityManager, userId, inSession(controller, fill, releaseMark))
  const store = () =>
    Store.setMulti(
      [
        ['authUserId', userId],
        ['undismissedNotificationCount', undismissedNotificationCount],
        ['lastSuccessfulInitVersion', AppConfig.source.version],
      ],
      inSession(controller, lookBack, releaseMark),
    )
  const makeRoom = (storedUserId: unknown) => {
    if (storedUserId === userId) store()
    // What somebody else may have left never counts as this user's.
    else controller.entityManager?.emptyEntityDatabases(inSession(controller, store, releaseMark))
  }
  Store.get('authUserId', inSession(controller, makeRoom, releaseMark))
  crashReporter.setUserId(userId)
}

/** The server still counts what the user has dismissed while the answer was on its way. */
function countJustDismissed({ entityManager }: Controller, { payload }: InitAnswer): number {
  const held = entityManager?.getCollection('NOTIFICATION')
  return listInPayload(payload, 'NOTIFICATION').filter(
    ({ _id, dismissed }) => !dismissed && held?.get(_id)?.isDismissed(),
  ).length
}

function loadFromDatabases(controller: Controller, load: Load): void {
  const complete = (storedId: unknown, count: unknown) => {
    const userId = storedId as string
    if (controller.entityManager?.getCollection('USER').get(userId)) {
      completeLoad(controller, load, userId, (count ?? 0) as number)
    } else replaceDamagedData(controller, load)
  }
  const readUser = () =>
    Store.getMulti(['authUserId', 'undismissedNotificationCount'], inSession(controller, complete))
  controller.entityManager?.loadEntitiesFromDatabase(inSession(controller, readUser))
}

/** The files have lost the user's own record, which only the server can give back. */
function replaceDamagedData(controller: Controller, load: Load): void {
  raiseMark(controller, 'reloadMark')
  const onNoAnswer = () => {
    controller.session.waitingReloads.push(load.callback)
    pollSoon(controller)
    askForConnection()
  }
  controller.needToInitData = true
  loadInitData(controller, { ...load.options, update: true }, load.callback, onNoAnswer)
}
