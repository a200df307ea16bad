import { type DocumentType, documentTypes, type UserRecord } from '../entities/records'
import { type Index, indexes } from '../store/indexes'
import type { Store } from '../store/Store'
import { hasBlocked } from './blocked'
import { hasOpened, type Place } from './memberships'
import { isConfirmed, isServiceTemplate } from './roles'

/** Where somebody is and what they do. */
export const whereabouts: readonly string[] = [
  'timezone',
  'lastActiveAt',
  'presenceStatusType',
  'presenceStatusText',
  'presenceStatusClearType',
  'presenceStatusClearAt',
]

/** Whether somebody is in touch with the other one of their own accord. */
const hasAccepted = (store: Store, userId: string, otherId: string): boolean =>
  store
    .get('USER', userId)
    ?.contacts.some((each) => each.userId === otherId && each.status === 'CURRENT') === true

/**
 * Only for those whom the person has accepted, or who share something with them that the person has looked into:
 * whoever knows an address can invite its owner and put them on a board.
 */
export function knowsWhereabouts(store: Store, person: UserRecord, readerId: string): boolean {
  const { _id } = person
  if (_id === readerId) return true
  if (hasBlocked(store, _id, readerId)) return false
  return hasAccepted(store, _id, readerId) || sharesPlace(store, _id, readerId)
}

function sharesPlace(store: Store, personId: string, readerId: string): boolean {
  if (!isConfirmed(store, readerId)) return false
  const isOpen = (place: Place) => !place.deleted && hasOpened(store, place._id, personId)
  const findDocuments = (type: DocumentType) =>
    store.findCommon(indexes[type] as Index<DocumentType>, personId, readerId)
  return (
    documentTypes.some((type) =>
      findDocuments(type).some((each) => isOpen(each) && !isServiceTemplate(each)),
    ) || store.findCommon(indexes.chatsOfUser, personId, readerId).some(isOpen)
  )
}
