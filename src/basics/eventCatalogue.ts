import type { ApiResponse } from '../api/types'
import type { InboundMessage } from '../sync/messages'

type NetworkState = 'online' | 'offline'

/**
 * Every event that travels on the process-wide bus, with the arguments that its handlers get.
 * Events that a single model or collection raises on itself don't belong here.
 */
export type BusEvents = {
  // Session and start-up
  /** A stored sign-in is being restored. */
  loggingIn: []
  /** The user asks to be signed out: what still waits to be stored is stored now. */
  beforeLogout: []
  'auth/logout': [force?: boolean, logoutAtServer?: boolean, callback?: () => void]
  /** The logout proper has begun. */
  loggingOut: []
  loggedOut: [wasAnonymous: boolean]
  /** An address to open as soon as somebody has signed in. */
  openAfterSignIn: [url: string]
  /** A load has ended and the entity manager knows its signed-in user. */
  'em:user:set': []
  login: [{ authToken: string }]
  /** True when the deletion request is sent, false once its answer has been handled. */
  deletingAccount: [isDeleting: boolean]
  /** The server refuses this version of the app. */
  forceUpdate: []

  // Server answers and network
  'api/401': [ApiResponse]
  'api/400': [ApiResponse]
  'api/403': [ApiResponse]
  'api/messages/404': [ApiResponse]
  /** Whether the API server answers. */
  'api:network': [NetworkState]
  /** Whether the app as a whole works online. */
  'app:network': [NetworkState]
  'app:syncing': []
  'app:online': []
  'app:offline': []

  // Sync pipeline
  'inbound_message_manager/message': []
  'outbound_message_manager/sync:start': []
  'outbound_message_manager/sync:end': []
  /** Something is to be sent, but the queue is stopped. */
  'outbound_message_manager/sync:stopped': []
  'pubnub_client/connect': []
  'pubnub_client/refused': []
  'pubnub_client/message': [InboundMessage]
  'pubnub_client/disconnect': []

  // Device and screens
  'config:isInMultiWindowMode:change': [isInMultiWindowMode: boolean]
  /** The tasks whose dates were shifted along with another task. */
  dependantTasksUpdated: [taskIds: string[]]
  'confetti:start': []
  'confetti:stop': []
  clipboardPopulated: []
  clipboardCleared: []
  'keyhandler:toggle': [{ active: true }]

  // App rating
  'rateBrisko:appLaunched': []
  'rateBrisko:addedTasksToActionZone': []
  'rateBrisko:tapped': [callback: () => void]
  'rateBrisko:showPopup': []
}
