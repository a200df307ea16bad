import { type Edit, findGuest, getMembers, type Moment, patch, pickEntity, pickName } from './Edit'

const pickGroup = (moment: Moment) => pickEntity(moment, 'DISCUSSION', { type: 'MULTI_USER' })

/** Two people may start their chat at the same time, each for themselves. */
export const startChat: Edit = (moment) => {
  const { client, store, userId, chance } = moment
  const contacts = (store.user?.get('contacts') ?? []).filter(({ blockedBy }) => !blockedBy)
  const guest = findGuest(moment)
  const partnerId = guest && guest.id !== userId ? guest.id : contacts[0]?.userId
  if (!partnerId) return
  const isGroup = chance.happens(0.5)
  const _id = isGroup ? client.newId() : client.app.generateDiscussionUuid([userId, partnerId])
  if (store.getCollection('DISCUSSION').get(_id)) return
  const addedAt = client.app.ServerTime.timestamp()
  const ids = [userId, partnerId, ...(isGroup ? contacts.map((each) => each.userId) : [])]
  const members = [...new Set(ids)].map((id) => ({ userId: id, addedBy: userId, addedAt }))
  const type = isGroup ? 'MULTI_USER' : 'ONE_TO_ONE'
  const attributes = { _id, createdBy: userId, createdAt: addedAt, type, name: null, members }
  store.addEntity({ entityType: 'DISCUSSION', attributes })
  store.user?.setDiscussionClosedAt(store, _id, null)
}

/** Takes the guest out of a group or in again; the guest leaves. */
export const changeMembers: Edit = (moment) => {
  const { store, documents } = moment
  const group = pickGroup(moment)
  if (!group) return
  const guest = findGuest(moment)
  const isIn = getMembers(group).some((member) => member.userId === guest?.id)
  if (guest && isIn) {
    patch(moment, group, (patches) => patches.removeByObject('members', { userId: guest.id }))
    return
  }
  const members = [{ email: documents.guest, fullname: documents.guest }]
  const data = { discussionId: group.id, members }
  store.queueCustomMessage({ messageType: 'ADD_DISCUSSION_MEMBERS', data })
}

/** Everybody names a group; who has made it may delete it. */
export const changeGroup: Edit = (moment) => {
  const group = pickGroup(moment)
  const isOwn = group?.get('createdBy') === moment.userId
  patch(moment, group, (patches) => {
    if (isOwn && moment.chance.happens(0.2)) patches.update('deleted', true)
    else patches.update('name', pickName(moment))
  })
}
