import type { EntityManager } from '../../entities/EntityManager'
import { PatchBuilder } from '../../entities/PatchBuilder'
import { Permissions, type PermissionValue } from '../../entities/Permissions'
import { toTime } from '../dates/toTime'
import type { DocumentModel } from './DocumentModel'
import type { DocumentAttributes } from './documentAttributes'

/** The owner first, member or not, then the others as they joined. */
export function getSortedMemberUserIds(document: DocumentModel): (string | null)[] {
  const owner = document.get('ownerUserId')
  const others = document.get('members').filter(({ userId }) => userId !== owner)
  others.sort((a, b) => toTime(a.addedAt) - toTime(b.addedAt))
  const userIds = others.map(({ userId }) => userId)
  return owner ? [owner, ...userIds] : userIds
}

export const getMemberRight = (document: DocumentModel, name: 'add' | 'remove'): PermissionValue =>
  Permissions.getPermissionValue(
    `${document.kind.permissionPrefix}/update/members/${name}`,
    document.get('permissions'),
  )

/** Whether the signed-in user may take a member out. Nobody can take out the owner. */
export function getMemberDeletePermission(
  document: DocumentModel,
  userId: string,
  signedInUser: { id: string },
): boolean {
  if (userId === document.get('ownerUserId')) return false
  const right = getMemberRight(document, 'remove')
  return right === 'YES' || (right === 'LOGGED_IN_USER' && userId === signedInUser.id)
}

export function updateMemberPermissionGroup(
  document: DocumentModel,
  { userId, permissionGroup }: { userId: string; permissionGroup: string },
  entityManager: EntityManager,
): void {
  const held = document.findUserMemberByUserId(userId)
  if (!held || (held.permissionGroup ?? 'DEFAULT') === permissionGroup) return
  const patches = new PatchBuilder<DocumentAttributes>()
    .updateByObject('members', { userId }, 'permissionGroup', permissionGroup)
    .getPatches()
  entityManager.updateEntity({ entity: document, patches })
}

/** Takes somebody out of the document, if they are still in it. For the user themselves: leaves it. */
export function removeMember(
  document: DocumentModel,
  userId: string,
  entityManager: EntityManager,
): void {
  const member = document.findUserMemberByUserId(userId)
  if (!member) return
  const patches = new PatchBuilder<DocumentAttributes>()
    .removeByObject('members', { _id: member._id })
    .getPatches()
  entityManager.updateEntity({ entity: document, patches })
}

/** Whether the document's chat has news since the user last read it, or joined. */
export function hasUnreadDiscussion(
  document: DocumentModel,
  entityManager: EntityManager,
): boolean {
  const { user } = entityManager
  const chat = document.isTypeNormal() && document.getDiscussion(entityManager)
  if (!user || !chat) return false
  const joinedAt = toTime(document.findUserMemberByUserId(user.id)?.addedAt)
  const seenAt = toTime(user.hasDiscussion(chat.id)?.lastSeenDiscussionMessageCreatedAt)
  const newestAt = toTime(chat.get('lastDiscussionMessageCreatedAt'))
  return joinedAt < newestAt && !(seenAt >= newestAt)
}
