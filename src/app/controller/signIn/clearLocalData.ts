import { Store } from '../../../basics/disk/store'
import { PaperActions } from '../../../basics/paperActions'
import { Tracking } from '../../../entities/Tracking'
import { log, warn } from '../../../log'
import { signOutOfSocialAccounts } from '../../../platform/socialSignOut'
import type { OutboundMessageManager } from '../../../sync/OutboundMessageManager'
import type { Controller } from '../Controller'
import { lowerMark } from '../updateMarks'

type Callback = () => void

/**
 * Forgets the credentials and empties the local copy of the user's data, and the
 * discarded outbound queue if there is one. At the end the client is a new one, without a sign-in.
 */
export function clearLocalData(
  controller: Controller,
  discarded: OutboundMessageManager | null,
  done: Callback,
): void {
  signOutOfSocialAccounts()
  const { service } = controller
  service.setToken(null).catch((error) => warn('CTRL: could not reset the stored token', error))
  log('CTRL: cleaning local storage')
  const releaseMark = Store.beginDbUpdate()
  const finish = () => beginAnew(controller, done)
  const emptyQueue = () => {
    if (discarded) discarded.emptyDatabase(finish)
    else finish()
  }
  const emptyDatabases = () => {
    controller.entityManager?.emptyEntityDatabases(emptyQueue)
    releaseMark()
  }
  Store.clear(() => {
    service.setAuthToken(null, () => {
      if (controller.entityManager) emptyDatabases()
      else controller.setupEntityManager(emptyDatabases)
    })
  })
}

function beginAnew(controller: Controller, done: Callback): void {
  // The emptied databases are whole again.
  lowerMark(controller, 'startMark')
  lowerMark(controller, 'reloadMark')
  controller.reset()
  Tracking.reset()
  PaperActions.reset()
  controller.generateClientId(done)
}
