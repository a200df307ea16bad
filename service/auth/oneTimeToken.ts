import type { Context } from '../context'
import type { UserRecord } from '../entities/records'
import { createToken, hashSecret } from './secrets'
import { keepSecret, takeSecret } from './tokens'

const LIFETIME = 5 * 60_000

const purposeOf = (token: string) => `one-time/${hashSecret(token)}`

/** Opens one page of the account site as the user. */
export function createOneTimeToken(context: Context, userId: string): string {
  const token = createToken()
  keepSecret(context, purposeOf(token), token, userId, LIFETIME)
  return token
}

export function takeOneTimeToken(context: Context, token: string): UserRecord | undefined {
  const userId = context.store.get('SECRET', purposeOf(token))?.userId
  return takeSecret(context, purposeOf(token), token)
    ? context.store.get('USER', userId)
    : undefined
}
