import type { AuthApi } from '../../../api/AuthApi'
import { appInstance } from '../../../app/appInstance'

/** The client of the authentication service; the sign-in screens only show when there is one. */
export function authClient(): AuthApi {
  const { service } = appInstance
  if (!service) throw new Error('The app has not started')
  return service.auth()
}
