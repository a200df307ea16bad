import type { ApiResponse } from '../../../api/types'
import { Store } from '../../../basics/disk/store'
import { log, redact } from '../../../log'
import { newId } from '../../../platform/random'
import type { ClientRegistration } from '../../../sync/messages'
import { readInboundMessages } from '../../../sync/readInbound'
import type { Controller } from '../Controller'
import { noteLostAcknowledgements } from '../messages/lostAcknowledgements'
import { inSession } from '../session'
import { bringBackTexts, hasTriedTexts } from '../twoWriters/bringBackTexts'
import { raiseMark } from '../updateMarks'
import { register, storeRegistration } from './registration'
import { readRegistration } from './syncState'

type Callback = () => void

/** Gives the client a new identity towards the server. */
export function generateClientId({ service }: Controller, callback?: Callback): void {
  const clientId = newId()
  log('CTRL: generateClientId', clientId)
  service.updateClientId(clientId)
  Store.set('clientId', clientId, () => callback?.())
}

/**
 * Begins anew on a channel of its own, under a new client id. What the old channel still held is
 * lost, so a reload has to follow. Without a registration `callback` never runs.
 */
export function reRegisterClient(controller: Controller, callback: Callback = () => {}): void {
  log('CTRL: reRegisterClient')
  if (controller.runningLogout) return
  const { session } = controller
  if (session.waitingForRegistration) {
    session.waitingForRegistration.push(callback)
    return
  }
  session.waitingForRegistration = [callback]
  session.isRegistered = false
  session.channelId = null
  raiseMark(controller, 'reloadMark')
  // What is sent now would be acknowledged on the old channel.
  const wasSending = controller.outboundMessageManager?.isRunning() === true
  controller.outboundMessageManager?.stop()
  const finish = (isRegistered: boolean) => {
    const waiting = session.waitingForRegistration ?? []
    session.waitingForRegistration = null
    if (wasSending) controller.outboundMessageManager?.start()
    if (isRegistered) for (const run of waiting) run()
  }
  const leave = () =>
    controller.generateClientId(inSession(controller, () => changeRegistration(controller, finish)))
  readCoveredTexts(controller, leave)
}

/** Only the old channel tells what others wrote just before a text of the user's covered it. */
function readCoveredTexts(controller: Controller, done: Callback): void {
  const { inboundMessageManager: queue } = controller
  if (!queue || !hasTriedTexts(controller)) {
    done()
    return
  }
  // Those that have come may not have had their turn, as during a load.
  const waiting = queue.messageQueue
  const onAnswer = (response: ApiResponse) => {
    const missed = response.status === 200 ? readInboundMessages(response) : []
    bringBackTexts(controller, [...waiting, ...missed])
    done()
  }
  const start = queue.getExpectedSequenceNumber()
  controller.service.api().getMessages({ start }, inSession(controller, onAnswer))
}

function changeRegistration(controller: Controller, finish: (isRegistered: boolean) => void): void {
  log('CTRL: registerClientWithServer.start')
  register(controller, (response) => {
    log('CTRL: registerClientWithServer.finish', response.status)
    const registration = readRegistration(response)
    if (!registration) {
      finish(false)
      return
    }
    controller.isOnline = true
    controller.updateSyncIndicator()
    const changeChannel = () => {
      moveToChannel(controller, registration)
      finish(true)
    }
    // From here on, nothing of the old channel may replace the stored number.
    controller.cleanupPubnub()
    controller.inboundMessageManager?.reset(registration.sequenceNumber)
    storeRegistration(registration, inSession(controller, changeChannel))
  })
}

function moveToChannel(
  controller: Controller,
  { channelId, sequenceNumber }: ClientRegistration,
): void {
  log('CTRL: reRegisterClient.response', redact({ channelId, sequenceNumber }))
  noteLostAcknowledgements(controller)
  controller.session.isRegistered = true
  controller.setupPubnub(channelId)
}

/** The missed messages are never fetched one by one: the client starts over. */
export function handleTooManyMissingMessages(controller: Controller, source: string): void {
  log(`CTRL: Missing messages limit (75) exceeded, going to reinit. source=${source}`)
  controller.ignorePubnubMessages = true
  controller.reRegisterClient(() => controller.reInit())
}
