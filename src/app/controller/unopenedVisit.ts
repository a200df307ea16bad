import type { UserModel } from '../../models/people/UserModel'
import { Store } from '../store'
import type { Controller } from './Controller'

/** It goes with the sign-in. */
const KEY = 'visitorId'

export function noteVisitor(user: UserModel): void {
  const id = user.isAnonUser() ? user.id : null
  Store.change(KEY, (held) => (held === id ? undefined : id))
}

/** The id of the visitor who was here last, while their data haven't been read yet. */
export const findUnopenedVisit = (controller: Controller): string | null =>
  controller.getUser() ? null : Store.read<string>(KEY)
