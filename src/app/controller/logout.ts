import { i18n } from '../../i18n/i18n'
import { readLeftTexts } from '../../models/leftTexts'
import { showAlert } from '../../platform/alerts'
import { cutText } from '../../text/lengths'
import { EventBus } from '../eventBus'
import { log } from '../log'
import type { Controller } from './Controller'
import { keepUnsentTexts } from './pendingMessages'
import { finishSignOut, signOut } from './signOut'
import { findUnopenedVisit } from './unopenedVisit'

type Callback = () => void

/**
 * Signs the user out. Changes that the server hasn't got are lost only if the user says so: a
 * forced logout keeps them for the user's next sign-in. While a logout runs, further calls join it.
 */
export function logout(
  controller: Controller,
  force = false,
  logoutAtServer = true,
  callback: Callback = () => {},
): void {
  if (controller.runningLogout) {
    controller.runningLogout.push(callback)
    return
  }
  log('CTRL: logout', force, logoutAtServer)
  // Only the latest call counts, so that a forced one also overrides an open question.
  const question = {}
  controller.session.logoutQuestion = question
  const proceed = () => {
    if (controller.session.logoutQuestion !== question) return
    leave(controller, force, logoutAtServer, callback)
  }
  const typed = readLeftTexts(controller.getUser()?.id ?? '')
  const dropTexts = typed ? () => askToDropTexts(typed, proceed) : proceed
  if (force) proceed()
  else if (hasUnsentChanges(controller)) askToDiscardChanges(dropTexts)
  else dropTexts()
}

export function hasUnsentChanges(controller: Controller): boolean {
  const userId = controller.getUser()?.id
  const queue = controller.outboundMessageManager
  return Boolean(userId && queue?.hasUndeliveredChanges(userId))
}

function askToDiscardChanges(onDiscard: Callback): void {
  showAlert({
    title: i18n.t('Unsynced Changes'),
    message: i18n.t(
      'You have unsynced changes, are you sure you want to log out? If you log out your unsynced changes will be lost.',
    ),
    buttons: [
      { text: i18n.t('Cancel') },
      { text: i18n.t('Discard Changes'), style: 'destructive', onPress: onDiscard },
    ],
    dismissable: true,
  })
}

/** What was typed and not sent goes with its writer. */
function askToDropTexts(typed: string, onDrop: Callback): void {
  showAlert({
    title: i18n.t('Log out without sending this?'),
    message: cutText(typed),
    buttons: [
      { text: i18n.t('Cancel') },
      { text: i18n.t('Log Out'), style: 'destructive', onPress: onDrop },
    ],
    dismissable: true,
  })
}

function leave(
  controller: Controller,
  force: boolean,
  logoutAtServer: boolean,
  callback: Callback,
): void {
  const user = controller.getUser()
  const visitorId = findUnopenedVisit(controller)
  const wasAnonymous = visitorId !== null || user?.isAnonUser() === true
  controller.runningLogout = [callback]
  EventBus.trigger('loggingOut')
  if (wasAnonymous) keepUnsentTexts(controller)
  // From here on nothing more is sent or applied: what is discarded must not reach the server, and
  // what is emptied must stay empty. A visitor won't come back to send anything.
  const isKept = force && !wasAnonymous
  const discarded = isKept || !user ? null : controller.outboundMessageManager
  controller.reset(false)
  const finish = () => {
    const waiting = controller.runningLogout ?? []
    controller.runningLogout = null
    EventBus.trigger('loggedOut', wasAnonymous)
    for (const run of waiting) run()
  }
  const discardsChangesOf = !force && user ? user.id : visitorId
  const begun = { discardsChangesOf, isToBeTold: logoutAtServer }
  const { authToken } = controller.service
  const end = visitorId
    ? finishSignOut(controller, begun, authToken)
    : signOut(controller, begun, discarded, authToken)
  void end.then(finish)
}
