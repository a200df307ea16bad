import { BaseCollection } from '../../entities/BaseCollection'
import type { EntityManager } from '../../entities/EntityManager'
import { toTime } from '../dates/toTime'
import { UserModel } from './UserModel'

export class UserCollection extends BaseCollection<UserModel> {
  static override readonly model = UserModel

  /** In the order of the collection, unlike `filterByIds`. */
  getByIds(ids: readonly string[]): this {
    const wanted = new Set(ids)
    return this.keep(({ id }) => wanted.has(id))
  }

  /** Addresses are stored in lower case. */
  getByEmail(email: string): UserModel | undefined {
    const wanted = email.toLowerCase()
    return this.find((user) => user.get('email') === wanted)
  }

  filterByNameOrEmailContaining(text: string): this {
    return this.keep((user) => user.nameOrEmailContains(text))
  }

  orderByFullname(): this {
    return this.derive(this.sortBy((user) => user.get('fullname').toLowerCase()))
  }

  // Promised to other programs. Nothing here calls what follows.

  excludeUser(userId: string): this {
    return this.keep(({ id }) => id !== userId)
  }

  filterByEmails(emails: readonly string[]): this {
    const wanted = new Set<string | undefined>(emails)
    return this.keep((user) => wanted.has(user.get('email')))
  }

  /** Whom the user had to do with, the latest first; then the user, then all others. */
  orderByLastInteractedAtContact({ user }: EntityManager): this {
    const getKey = ({ id }: UserModel) => {
      if (id === user?.id) return -1
      const lastInteractedAt = user?.getContact(id)?.lastInteractedAt
      return lastInteractedAt ? -toTime(lastInteractedAt) : 1
    }
    return this.derive(this.sortBy(getKey))
  }

  /** The user, then the user's favourites, then all others. */
  orderByFavouriteContacts({ user }: EntityManager): this {
    const getKey = ({ id }: UserModel) => {
      if (id === user?.id) return -1
      return user?.getContact(id)?.favourite ? 0 : 1
    }
    return this.derive(this.sortBy(getKey))
  }
}
