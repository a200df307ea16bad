import type { Context } from '../context'
import { normalizeEmail } from '../entities/users'
import type { Call } from '../http/Call'
import { indexes } from '../store/indexes'
import type { Account } from '../store/tables'
import { createToken, hashPassword, hashSecret } from './secrets'
import { endAllSessions, keepSecret, takeSecret } from './tokens'

const LIFETIME = 60 * 60_000

/** Each mailed link is good until one of them has changed the password. */
const purposeOf = ({ _id, password }: Account, token: string) =>
  `password/${_id}/${hashSecret(`${password} ${token}`)}`

/** Mails a link to the owner of the address. Whoever asks can't tell whether there is one. */
export function mailPasswordReset(
  context: Context,
  address: string,
  { origin, caller }: Pick<Call, 'origin' | 'caller'>,
): void {
  const email = normalizeEmail(address)
  const purpose = `password ${email} ${caller}`
  context.limiter.check(purpose)
  context.limiter.noteFailure(purpose)
  const account = context.store.find(indexes.accountsByEmail, email)[0]
  if (!account) return
  const token = createToken()
  keepSecret(context, purposeOf(account, token), token, account._id, LIFETIME)
  const link = `${origin}/auth/new-password?user=${account._id}&token=${token}`
  context.log(`Mail to ${email}: choose a new password: ${link}`)
}

/** Sets the password once; every device has to sign in again. False when the link has expired. */
export function resetPassword(
  context: Context,
  { userId, token, password }: { userId: string; token: string; password: string },
): boolean {
  const { store } = context
  const account = store.get('ACCOUNT', userId)
  if (!account || !takeSecret(context, purposeOf(account, token), token)) return false
  store.put('ACCOUNT', { ...account, password: hashPassword(password) })
  endAllSessions(context, userId)
  return true
}
