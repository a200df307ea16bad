import { isConfirmed } from '../access/roles'
import type { NotificationRecord } from '../entities/records'
import { indexes } from '../store/indexes'
import type { Store } from '../store/Store'

/** What a user was told. It waits while they may have signed up with the address of somebody else. */
export const findNotifications = (store: Store, userId: string): NotificationRecord[] =>
  isConfirmed(store, userId)
    ? store.find(indexes.notificationsOfUser, userId).filter(({ deleted }) => !deleted)
    : []
