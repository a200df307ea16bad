import type { Context } from '../context'
import type { UserRecord } from '../entities/records'
import { Refusal } from '../http/answers'
import { indexes } from '../store/indexes'
import { amend } from '../sync/amend'
import { createCode } from './secrets'
import { keepSecret, takeSecret } from './tokens'

const LIFETIME = 60 * 60_000

const purposeOf = ({ _id }: UserRecord) => `deletion/${_id}`

export function mailDeletionCode(context: Context, user: UserRecord): void {
  const code = createCode()
  keepSecret(context, purposeOf(user), code, user._id, LIFETIME)
  context.log(`Mail to ${user.email}: to delete your account, enter the code ${code}`)
}

/**
 * Takes away how the user signs in, and all that names them. What they have written in documents of
 * others stays, as somebody's who is gone.
 */
export function deleteAccount(context: Context, user: UserRecord, code: string): void {
  const { store, limiter } = context
  limiter.check(purposeOf(user))
  if (!takeSecret(context, purposeOf(user), code.trim())) {
    limiter.noteFailure(purposeOf(user))
    throw new Refusal(400, 'DELETE_ACCOUNT_TOKEN_INVALID')
  }
  amend(context, 'USER', user._id, {
    deleted: true,
    fullname: 'Deleted user',
    email: null,
    avatarUrl: null,
    presenceStatusText: '',
  })
  for (const { _id } of store.find(indexes.sessionsOfUser, user._id)) store.remove('SESSION', _id)
  for (const { _id } of store.find(indexes.channelsOfUser, user._id)) store.remove('CHANNEL', _id)
  for (const device of store.all('DEVICE')) {
    if (device.userId === user._id) store.remove('DEVICE', device._id)
  }
  store.remove('ACCOUNT', user._id)
}
