import type { Context } from '../context'
import type { UserRecord } from '../entities/records'
import { createInbox, createUser, isEmail, normalizeEmail } from '../entities/users'
import { Refusal } from '../http/answers'
import type { Call } from '../http/Call'
import { indexes } from '../store/indexes'
import { amend } from '../sync/amend'
import { createEntity } from '../sync/changes'
import { service } from '../sync/publish'
import { createToken, hashPassword } from './secrets'
import { keepSecret } from './tokens'

const CONFIRMATION_LIFETIME = 7 * 24 * 3_600_000
const MAX_NAME = 127
const MIN_PASSWORD = 10
const MAX_PASSWORD = 255

/** Makes the account and mails the link that confirms its address. Gives the user's id. */
export function signUp(call: Call, context: Context): string {
  const fullname = call.text('fullname').trim()
  const email = normalizeEmail(call.text('email'))
  const password = call.text('password')
  checkInput(fullname, email, password)
  const { store, log } = context
  if (store.find(indexes.accountsByEmail, email).length > 0) {
    throw new Refusal(400, 'EMAIL_ALREADY_REGISTERED')
  }
  const user = claimUser(context, email, { fullname, language: call.text('language') || 'en' })
  store.put('ACCOUNT', { _id: user._id, email, password: hashPassword(password) })
  createEntity(context, 'PROJECT', createInbox(user), service())

  const token = createToken()
  keepSecret(context, `confirmation/${user._id}`, token, user._id, CONFIRMATION_LIFETIME)
  const link = `${call.origin}/auth/confirm-email?user=${user._id}&token=${token}`
  log(`Mail to ${email}: please confirm your address: ${link}`)
  return user._id
}

function checkInput(fullname: string, email: string, password: string): void {
  const errorCodes = [
    fullname === '' && 'FULLNAME_MISSING',
    fullname.length > MAX_NAME && 'FULLNAME_TOO_LONG',
    !isEmail(email) && 'EMAIL_NOT_VALID',
    password.length < MIN_PASSWORD && 'PASSWORD_TOO_SHORT',
    password.length > MAX_PASSWORD && 'PASSWORD_TOO_LONG',
  ].filter(Boolean)
  if (errorCodes.length > 0) throw new Refusal(400, 'VALIDATION_ERROR', { errorCodes })
  if (!/\d/.test(password) || !/\p{L}/u.test(password)) {
    throw new Refusal(400, 'PASSWORD_MUST_CONTAIN_SPECIFIC_CHARACTERS')
  }
}

/** Someone who was invited takes over the record that waits for them. */
function claimUser(
  context: Context,
  email: string,
  given: Pick<UserRecord, 'fullname' | 'language'>,
): UserRecord {
  const { store } = context
  const step = { ...given, signupStep: 'EMAIL_CONFIRMATION' }
  const invited = store.find(indexes.usersByEmail, email)[0]
  if (!invited) {
    const user = createUser(context, { ...step, email, status: 'CURRENT' })
    createEntity(context, 'USER', user, service())
    return user
  }
  amend(context, 'USER', invited._id, step)
  return store.get('USER', invited._id) as UserRecord
}

/**
 * From here on the user has what they were invited to. Their clients are to load it all, so their
 * next registrations get new channels.
 */
export function confirmEmail(context: Context, userId: string): void {
  const { store } = context
  amend(context, 'USER', userId, { signupStep: null, status: 'CURRENT' })
  for (const channel of store.find(indexes.channelsOfUser, userId)) {
    store.put('CHANNEL', { ...channel, isOutdated: true })
  }
}
