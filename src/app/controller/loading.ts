import { isRefusal } from '../../api/isRefusal'
import type { ApiResponse, InitOptions } from '../../api/types'
import { listInPayload } from '../../entities/entityMappings'
import { noteReadRecords } from '../../entities/olderRecords'
import { prepareEntities } from '../../entities/preparing'
import { i18n } from '../../i18n/i18n'
import { type KnownChats, readKnownChats } from '../../models/chats/knownChats'
import { findLateMessages, noteLateMessage } from '../../models/chats/lateMessages'
import { watchNewItems } from '../../models/whiteboards/makeWay'
import { showAlert } from '../../platform/alerts'
import { crashReporter } from '../../platform/crashReporter'
import { showToast } from '../../platform/toasts'
import { exitApp } from '../../platform/util'
import { AppConfig } from '../appConfig'
import { log } from '../log'
import { Store } from '../store'
import type { Controller } from './Controller'
import { completeLoad, type Load } from './completeLoad'
import { type InitAnswer, readInitAnswer } from './initAnswer'
import { hasUnsentChanges } from './logout'
import {
  chooseDocuments,
  fetchLateContent,
  findLateContent,
  forgetOtherDocuments,
} from './openDocuments'
import { confirmDelivered, getDeliveredIds } from './pendingMessages'
import { reloadSoon } from './reInit'
import { inSession, runLater } from './session'
import { watchSides } from './turnedBranches'
import { raiseMark } from './updateMarks'
import { findVisitorId } from './visitor'

type Callback = () => void

/** Who has nothing to work with is told so when a load takes longer. */
const PATIENCE = 5000

/**
 * Fills the entity store and completes the sign-in, from the server or from the local databases.
 * When the server refuses, the user is signed out, and `callback` never runs. When it can't be reached
 * or has no time, `onNoAnswer` runs in its place; without one, the load follows as soon as it can.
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
        const take = () => replaceLocalData(controller, load, options, answer)
        prepareEntities(controller.entityManager, answer.payload, inSession(controller, take))
      } else if (isRefusal(response)) {
        giveUp(controller, response)
      } else {
        controller.session.isLoading = false
        if (onNoAnswer) onNoAnswer()
        else waitForService(controller, load.callback)
      }
    }
    const { service } = controller
    controller.apiInitRequest = service.api().init(options, inSession(controller, onAnswer))
  }
  chooseDocuments(controller, load.options, inSession(controller, request))
}

/** The device has no data to show meanwhile. */
function waitForService(controller: Controller, callback: Callback): void {
  let isOver = false
  let closeAlert: Callback = () => {}
  const tell = () => {
    if (isOver) return
    showAlert({
      title: i18n.t('Unable to connect to Tovra'),
      message: i18n.t('Please check that you are connected to the internet.'),
      buttons: [{ text: i18n.t('Close App'), onPress: exitApp }],
      onShow: (close) => {
        closeAlert = close
      },
    })
  }
  runLater(controller, tell, PATIENCE)
  reloadSoon(controller, () => {
    isOver = true
    closeAlert()
    callback()
  })
}

function giveUp(controller: Controller, { status }: ApiResponse): void {
  log(`API Error: Unable to init. Logging out. status=${status}`)
  controller.session.isLoading = false
  // The user may choose to stay, because of unsent changes, and then goes on with the local data.
  controller.shouldProcessInboundMessageQueue = true
  showToast(i18n.t('Loading failed, please try logging in again'), 'long')
  // Nobody has asked for it: what isn't sent yet waits for the user. Visitors have it back at once.
  const isForced = findVisitorId(controller) !== null || !hasUnsentChanges(controller)
  controller.logout(isForced, true)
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
    const { entityManager } = controller
    const turnAlong = watchSides(controller)
    const makeWay = entityManager && watchNewItems(entityManager)
    confirmDelivered(controller, load.deliveredIds)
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
    turnAlong()
    noteReadRecords()
    entityManager?.printEntitiesFromDatabase(entityManager.getCollectionKeys(), () => {})
    forgetOtherDocuments(controller, options, late)
    fetchLateContent(controller, late)
    const count = undismissedNotificationCount - countJustDismissed(controller, answer)
    completeLoad(controller, { ...load, options }, userId, count)
    makeWay?.()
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
  controller.needToInitData = true
  loadInitData(controller, { ...load.options, update: true }, load.callback)
}
