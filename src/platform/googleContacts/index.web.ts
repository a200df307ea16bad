import { readBuildSettings } from '../buildSettings'
import { socialSignIn } from '../socialSignIn'
import type { GoogleContacts } from './types'

export type * from './types'

/** While we develop, the local service's stand-in for Google is asked, and takes its token as the code. */
export const googleContacts: GoogleContacts = {
  isAvailable: () => readBuildSettings().ENV === 'debug',
  authorize: () => socialSignIn.signIn('google'),
}
