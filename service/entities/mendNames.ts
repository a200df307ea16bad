import type { Store } from '../store/Store'
import { describeCreator } from './creator'

/**
 * Earlier versions kept mail addresses in histories, also of people who have deleted their accounts since, and let
 * whoever invited an address first name its owner for all others.
 */
export function mendNames(store: Store): void {
  store.transaction(() => {
    for (const item of store.all('TASK_FEED_ITEM')) {
      const { email, ...user } = (item.user ?? {}) as Record<string, unknown>
      if (email === undefined) continue
      const author = store.get('USER', item.createdBy)
      store.put('TASK_FEED_ITEM', {
        ...item,
        user: author?.deleted ? describeCreator(author) : user,
      })
    }
    for (const user of store.all('USER')) {
      const isNamed = user.email !== null && user.fullname !== user.email
      if (user.status !== 'PENDING' || !isNamed || store.get('ACCOUNT', user._id)) continue
      store.put('USER', { ...user, fullname: user.email as string })
    }
  })
}
