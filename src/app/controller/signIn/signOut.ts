import { forgetDraftsOf } from '../../../basics/disk/drafts'
import { Store } from '../../../basics/disk/store'
import { log } from '../../../log'
import { push } from '../../../platform/push'
import { OutboundMessageManager } from '../../../sync/OutboundMessageManager'
import type { Controller } from '../Controller'
import { clearLocalData } from './clearLocalData'

/** What the store tells of a sign-out from its beginning until all is gone that it removes. */
interface SignOut {
  /** Whose unsent changes the user gave up; those of others wait for their next sign-in. */
  discardsChangesOf: string | null
  /** Whether the service still takes the sign-in for a running one. */
  isToBeTold: boolean
}

const MARK = 'signOut'

export const readBegunSignOut = (): Promise<SignOut | null> =>
  new Promise((resolve) => Store.get<SignOut>(MARK, resolve))

const setMark = (begun: SignOut | null): Promise<unknown> =>
  new Promise((resolve) => Store.set(MARK, begun, resolve))

/** Has this start end the last sign-in, which can't be read. What is unsent waits for its user. */
export const endLostSignIn = (): Promise<unknown> =>
  setMark({ discardsChangesOf: null, isToBeTold: true })

/** Takes everything of the user off the device. No step waits for the service. */
export async function signOut(
  controller: Controller,
  begun: SignOut,
  discarded: OutboundMessageManager | null,
  token: string | null,
): Promise<void> {
  const { service, endedSignIns } = controller
  log('FCM: User logged out, deregistering device')
  push.setBadge(0)
  push.removeAllDelivered()
  await setMark(begun)
  if (begun.discardsChangesOf) forgetDraftsOf(begun.discardsChangesOf)
  const authToken = begun.isToBeTold ? token : null
  await endedSignIns.add({ authToken, clientId: service.getClientId() })
  await new Promise<void>((resolve) => clearLocalData(controller, discarded, resolve))
  await setMark(null)
  // More may have come for the signed-out user meanwhile.
  push.removeAllDelivered()
  void endedSignIns.tellService()
  void controller.pushRegistration.release()
}

/** The app ended in the middle of a sign-out: this start completes it. */
export async function finishSignOut(
  controller: Controller,
  begun: SignOut,
  token: string | null,
): Promise<void> {
  const { discardsChangesOf: userId } = begun
  const discarded = userId === null ? null : await openQueue(controller, userId)
  await signOut(controller, begun, discarded, token)
}

/** The queue of somebody whose data aren't open. */
export async function openQueue(
  controller: Controller,
  id: string,
): Promise<OutboundMessageManager> {
  const queue = new OutboundMessageManager({ api: controller.service.api() })
  queue.setUser({ id })
  await new Promise<unknown>((resolve) => queue.setupDatabase(resolve))
  return queue
}
