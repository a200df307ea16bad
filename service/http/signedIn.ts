import { findUserOfToken } from '../auth/tokens'
import type { Context } from '../context'
import type { UserRecord } from '../entities/records'
import { type Answer, Refusal } from './answers'
import type { Call } from './Call'
import type { Handler } from './router'

/** Lets only calls with a living token through. A 401 signs the client out. */
export const signedIn =
  (handle: (call: Call, context: Context, user: UserRecord) => Answer | Promise<Answer>): Handler =>
  (call, context) => {
    const user = findUserOfToken(context, call.token)
    if (!user) throw new Refusal(401, 'NOT_AUTHENTICATED')
    return handle(call, context, user)
  }
