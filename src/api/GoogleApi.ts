import { ApiCommon } from './ApiCommon'
import type { Done, RequestHandle } from './types'

export class GoogleApi extends ApiCommon {
  /** The user's Google contacts, or the address at which the user may grant access to them. */
  getGoogleContacts(done: Done): RequestHandle {
    return this.get('/get-google-contacts', {}, done)
  }
}
