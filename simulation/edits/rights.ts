import type { DocumentModel } from '../../src/models/documents/DocumentModel'
import { DOCUMENT_TYPES } from '../SharedDocuments'
import { type Edit, type Moment, patch } from './Edit'

/** One of the documents whose members change, when the user owns it. */
function pickOwned({ store, userId, chance, documents }: Moment) {
  const type = chance.pick(DOCUMENT_TYPES)
  const id = documents.passing[type]
  const document = store.getCollection(type).get(id) as DocumentModel | undefined
  return document?.get('ownerUserId') === userId ? { type, document } : null
}

/** Takes the guest out, or in again, or gives them other rights. */
export const changeMember: Edit = (moment) => {
  const { client, userId, chance, documents } = moment
  const owned = pickOwned(moment)
  if (!owned) return
  const { type, document } = owned
  const permissionGroup = chance.pick(['DEFAULT', 'READ_ONLY', 'ASSIGNED_TASKS'])
  const guest = document.get('members').find((member) => member.userId !== userId)
  if (!guest) {
    documents.invite(client, type, document.id, permissionGroup)
    return
  }
  const match = { userId: guest.userId }
  patch(moment, document, (patches) => {
    if (chance.happens(0.4)) patches.removeByObject('members', match)
    else patches.updateByObject('members', match, 'permissionGroup', permissionGroup)
  })
}

/** Says what members may do, and on a map those who have only its link. */
export const changeRights: Edit = (moment) => {
  const { store, chance } = moment
  const owned = pickOwned(moment)
  if (!owned) return
  const { type, document } = owned
  const what = chance.below(type === 'PAPER' ? 6 : 3)
  if (what === 0) return document.updateArchived(store, !document.isArchived())
  patch(moment, document, (patches) => {
    if (what === 1) {
      patches.update('defaultPermissionGroupDeleteEntities', chance.pick(['YES', 'CREATED_BY']))
    } else if (what === 2) {
      patches.update('defaultPermissionGroupAddMembers', chance.pick(['YES', 'NO']))
    } else if (what === 3) {
      patches.update('visibility', chance.pick(['PUBLIC', 'PRIVATE']))
    } else {
      const name = chance.pick(['addBranch', 'comment', 'vote'])
      patches.updateObject('publicPermissions', name, chance.happens(0.5))
    }
  })
}

/** Deletes a document with all that it holds. Another one takes its place. */
export const replaceDocument: Edit = (moment) => {
  const owned = pickOwned(moment)
  if (!owned) return
  patch(moment, owned.document, (patches) => patches.update('deleted', true))
  moment.documents.replace(moment.client, owned.type)
}

export const leaveDocument: Edit = ({ store, userId, chance, documents }) => {
  const type = chance.pick(DOCUMENT_TYPES)
  const found = store.getCollection(type).get(documents.passing[type]) as DocumentModel | undefined
  if (found?.getUserPermission(userId) && found.get('ownerUserId') !== userId)
    found.removeMember(store, userId)
}
