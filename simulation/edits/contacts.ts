import type { Edit } from './Edit'

export const invitePerson: Edit = ({ store, documents }) =>
  store.queueCustomMessage({ messageType: 'ADD_CONTACTS', data: { emails: [documents.guest] } })

/** Through the model, as the list of contacts does it. */
export const changeContact: Edit = ({ store, chance }) => {
  const contacts = store.user?.get('contacts') ?? []
  if (contacts.length === 0) return
  const { userId, status, blockedBy } = chance.pick(contacts)
  if (status === 'INVITE_RECEIVED') store.user?.acceptContactInvite(store, userId)
  else if (blockedBy === store.user?.id) store.user?.unblockContact(store, userId)
  else if (chance.happens(0.2)) store.user?.blockContact(store, userId)
  else store.user?.toggleFavouriteContact(store, userId)
}

/** Takes somebody off the list of contacts, or back onto it. */
export const hideContact: Edit = ({ store, chance }) => {
  const contacts = store.user?.get('contacts') ?? []
  if (contacts.length === 0) return
  const { userId, hidden } = chance.pick(contacts)
  if (hidden) store.user?.reAddContact(store, userId)
  else store.user?.hideContact(store, userId)
}
