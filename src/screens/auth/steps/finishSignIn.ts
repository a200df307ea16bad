import { appInstance } from '../../../app/appInstance'
import { EventBus } from '../../../basics/eventBus'
import { loadAppContent } from './loadAppContent'

/** Every way to sign in ends here: the user's data are loaded, then the app opens. */
export function finishSignIn(authToken: string): void {
  EventBus.trigger('login', { authToken })
  appInstance.service?.setAuthToken(authToken, () => loadAppContent())
}
