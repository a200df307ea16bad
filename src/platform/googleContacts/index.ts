import { askGoogle, google } from '../socialSignIn/phone/google'
import type { GoogleContacts } from './types'

export type * from './types'

const SCOPE = 'https://www.googleapis.com/auth/contacts.readonly'

export const googleContacts: GoogleContacts = {
  isAvailable: google.isAvailable,

  async authorize() {
    const answer = await askGoogle([SCOPE])
    if (answer.type === 'cancelled') return null
    if (!answer.data.serverAuthCode) throw new Error('Google gave no code')
    return answer.data.serverAuthCode
  },
}
