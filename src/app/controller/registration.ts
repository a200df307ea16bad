import { ApiCommon } from '../../api/ApiCommon'
import { readError } from '../../api/errorBody'
import type { ApiResponse } from '../../api/types'
import { i18n } from '../../i18n/i18n'
import { showAlert } from '../../platform/alerts'
import { exitApp } from '../../platform/util'
import type { ClientRegistration } from '../../sync/messages'
import { AppConfig } from '../appConfig'
import { log, redact } from '../log'
import { Store } from '../store'
import type { Controller } from './Controller'
import type { InitOptions } from './initOptions'
import { reloadWhenOnline } from './reInit'
import { inSession } from './session'
import {
  isTooFarBehind,
  needsFullReload,
  readRegistration,
  readSyncState,
  type SyncState,
} from './syncState'
import { lowerMark, raiseMark } from './updateMarks'

type Callback = () => void
type StartOptions = Omit<InitOptions, 'update'>

/** The way in, at the start of the process and after each sign-in. */
export function showAppContent(controller: Controller, callback: Callback = () => {}): void {
  if (controller.service.isAuthenticated()) {
    controller.showApp({}, callback)
    return
  }
  callback()
  controller.needToInitData = true
}

/** Registers the client, then loads the user's data; `callback` runs when they are there. */
export function showApp(
  controller: Controller,
  options: StartOptions = {},
  callback: Callback = () => {},
): void {
  register(controller, (response) => {
    const registration = readRegistration(response)
    if (registration) startOnline(controller, registration, options, callback)
    else if (!isHandledElsewhere(response)) startOffline(controller, response, options, callback)
  })
}

export function register(controller: Controller, onAnswer: (response: ApiResponse) => void): void {
  controller.apiRegisterRequest = controller.service.api().register(
    inSession(controller, (response) => {
      controller.apiRegisterRequest = null
      onAnswer(response)
    }),
  )
}

/** The handlers of all error answers sign the user out, or ask for a newer app. */
const isHandledElsewhere = (response: ApiResponse): boolean =>
  response.status === 401 || readError(response)?.code === ApiCommon.Errors.MIN_VERSION

function startOnline(
  controller: Controller,
  registration: ClientRegistration,
  options: StartOptions,
  callback: Callback,
): void {
  const start = (stored: SyncState) => {
    const startsOver = needsFullReload(registration, stored, AppConfig.source.version)
    controller.needToInitData = startsOver
    // The messages that were missed are fetched from the number that was applied last.
    const applied = startsOver ? null : stored.sequenceNumber
    const chosen = { ...registration, sequenceNumber: applied ?? registration.sequenceNumber }
    raiseMark(controller, 'startMark')
    Store.set('shownGroupPagerToast', false)
    const proceed = () => {
      afterRegister(controller, chosen, options, () => {
        lowerMark(controller, 'startMark')
        callback()
      })
    }
    storeRegistration(chosen, inSession(controller, proceed))
  }
  readSyncState(inSession(controller, start))
}

/** Both values are on file before any message of the channel is applied. */
export function storeRegistration(registration: ClientRegistration, done: Callback): void {
  const { channelId, sequenceNumber } = registration
  Store.setMulti(
    [
      ['channelId', channelId],
      ['sequenceNumber', sequenceNumber],
    ],
    () => done(),
  )
}

function startOffline(
  controller: Controller,
  response: ApiResponse,
  options: StartOptions,
  callback: Callback,
): void {
  log('API Error: couldnt register client', redact(response))
  controller.needToInitData = false
  const start = ({ authUserId, channelId, sequenceNumber, dbUpdateInProgress }: SyncState) => {
    if (authUserId === null || channelId === null || sequenceNumber === null) {
      askForConnection()
      return
    }
    // An update was cut short.
    if (dbUpdateInProgress) reloadWhenOnline(controller)
    afterRegister(controller, { channelId, sequenceNumber }, options, callback)
  }
  readSyncState(inSession(controller, start))
}

function askForConnection(): void {
  showAlert({
    title: i18n.t('Tovra Migration'),
    message: i18n.t('To migrate to the new Tovra app, please ensure your device is online.'),
    buttons: [{ text: i18n.t('Close App'), onPress: exitApp }],
  })
}

function afterRegister(
  controller: Controller,
  { channelId, sequenceNumber }: ClientRegistration,
  options: StartOptions,
  callback: Callback,
): void {
  controller.syncWithServerTime()
  const load = (loadedProjectIds: unknown, authUserId: unknown) => {
    const stored = (loadedProjectIds ?? []) as string[]
    const projectIds = [...new Set([...(options.projectIds ?? []), ...stored])]
    log('CTRL: projectIdsToLoad on init', projectIds)
    const { projectIds: _, ...others } = options
    const chosen = projectIds.length > 0 ? { ...others, projectIds } : others
    const onLoaded = () => {
      controller.updateSyncIndicator()
      callback()
    }
    const onNoAnswer = () => startWithLocalData(controller, chosen, onLoaded)
    controller.loadInitData(chosen, onLoaded, authUserId === null ? undefined : onNoAnswer)
  }
  const readStore = () =>
    Store.getMulti(['loadedProjectIds', 'authUserId'], inSession(controller, load))
  controller.setUpSync(channelId, sequenceNumber, inSession(controller, readStore))
}

/** The connection went away right after the registration. */
function startWithLocalData(
  controller: Controller,
  options: StartOptions,
  callback: Callback,
): void {
  log('CTRL: no answer to the first load, going on with the local data')
  reloadWhenOnline(controller)
  controller.needToInitData = false
  controller.loadInitData(options, callback)
}

/** The app is in front again: if it has missed too much, it starts over. */
export function checkSequenceNumber(controller: Controller): void {
  log('CTRL: App entered foreground, checking sequence number')
  register(controller, (response) => {
    const registration = readRegistration(response)
    const expected = controller.inboundMessageManager?.getExpectedSequenceNumber()
    if (!registration || expected === undefined) return
    if (isTooFarBehind(registration, expected)) {
      controller.handleTooManyMissingMessages('/v2/client')
    } else if (registration.channelId !== controller.channelId) {
      // An earlier move to another channel got no answer; this one has completed it on the server.
      controller.reRegisterClient(() => controller.reInit())
    }
  })
}
