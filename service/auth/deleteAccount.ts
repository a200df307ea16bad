/*
 * Deletes an account in two steps: a code is mailed to the user, and giving it back within its
 * lifetime carries out the deletion. The code is kept as a secret under a purpose made from the
 * user's id, and failed attempts are counted under that same purpose. Documents are marked as
 * deleted through ordinary updates, while the records for signing in and the address book are
 * removed outright.
 */
import type { EntityAttributes } from '../../src/entities/BaseModel'
import { PatchBuilder } from '../../src/entities/PatchBuilder'
import type { Context } from '../context'
import { documentTypes, type UserRecord } from '../entities/records'
import { Refusal } from '../http/answers'
import { mayMail, tooMany } from '../mails'
import { type Index, indexes } from '../store/indexes'
import { amend } from '../sync/amend'
import { updateEntity } from '../sync/changes'
import { service } from '../sync/publish'
import { removeName } from './removeName'
import { createCode } from './secrets'
import { endAllSessions, keepSecret, takeSecret } from './tokens'

const LIFETIME = 60 * 60_000

const purposeOf = ({ _id }: UserRecord) => `deletion/${_id}`

export function mailDeletionCode(context: Context, user: UserRecord): void {
  // Asked before a code is made, so a refused request leaves a code mailed earlier as it was.
  if (!mayMail(context, 'deletion', user.email)) throw tooMany()
  const code = createCode()
  keepSecret(context, purposeOf(user), code, user._id, LIFETIME)
  context.log(`Mail to ${user.email}: to delete your account, enter the code ${code}`)
}

/**
 * Takes away how the user signs in, all that names them, and their documents. What they have written
 * in those of others stays, as somebody's who is gone.
 */
export function deleteAccount(context: Context, user: UserRecord, code: string): void {
  const { store, limiter } = context
  // Comes before the code is looked at, so that a caller who is held off can't try another one.
  limiter.check(purposeOf(user))
  if (!takeSecret(context, purposeOf(user), code.trim())) {
    limiter.noteFailure(purposeOf(user))
    throw new Refusal(400, 'DELETE_ACCOUNT_TOKEN_INVALID')
  }
  amend(context, 'USER', user._id, {
    deleted: true,
    status: 'DELETED',
    fullname: 'Deleted user',
    email: null,
    avatarUrl: null,
    presenceStatusText: '',
  })
  endAllSessions(context, user._id)
  store.remove('ACCOUNT', user._id)
  store.remove('ADDRESS_BOOK', user._id)
  removeDocuments(context, user._id)
  removeName(context, user)
}

/** Everything that the user has made goes, shared or not. */
function removeDocuments(context: Context, userId: string): void {
  const patches = new PatchBuilder<EntityAttributes>().update('deleted', true).getPatches()
  for (const type of documentTypes) {
    const documents = context.store.find(indexes[type] as Index<typeof type>, userId)
    for (const { _id, ownerUserId, deleted } of documents) {
      // The index also finds documents that the user merely shares; those of other owners must
      // stay.
      if (deleted || ownerUserId !== userId) continue
      updateEntity(context, type, _id, patches, service(userId))
    }
  }
}
