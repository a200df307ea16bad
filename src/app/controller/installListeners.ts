import { EventBus } from '../../basics/eventBus'
import { offerAddresses } from '../../models/people/tellOfTooManyInvitations'
import { network } from '../../platform/network'
import type { QueuedMessage } from '../../sync/messages'
import { onAPI400Error, onAPI401Error } from './apiErrors'
import type { Controller } from './Controller'
import { onLargeChange } from './messages/onLargeChange'
import { keepTexts } from './words/keepTexts'

/** What the controller hears from its construction to the end of the process. */
export function installListeners(controller: Controller): void {
  EventBus.on('auth/logout', controller.logout)
  EventBus.on('deletingAccount', (isDeleting) => {
    controller.isDeletingAccount = isDeleting
  })
  EventBus.on('api/401', (response) => onAPI401Error(controller, response))
  EventBus.on('api/400', (response) => onAPI400Error(controller, response))
  EventBus.on('api/messages/404', controller.handleAPIMessages404Error)
  EventBus.on('api:network', controller.handleApiNetworkChange)
  EventBus.on('outbound_message_manager/message:tooLarge', (message: QueuedMessage) =>
    onLargeChange(controller, message),
  )
  EventBus.on('outbound_message_manager/message:refused', (message: QueuedMessage) => {
    keepTexts(controller, message, 400)
    offerAddresses(message)
  })
  network.addListener(({ isConnected }) => onReachabilityReport(controller, isConnected))
}

function onReachabilityReport(controller: Controller, isConnected: boolean): void {
  if (controller.ignoreNetworkEvents) {
    controller.ignoreNetworkEvents = false
  } else if (isConnected) {
    controller.setAppOnline()
  } else {
    EventBus.trigger('api:network', 'offline')
    controller.setAppOffline()
  }
}
