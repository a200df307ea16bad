import { ServerTime } from '../../basics/serverTime'
import type { EntityType } from '../../entities/EntityTypes'
import { newId } from '../../platform/random'
import type { UserModel } from '../people/UserModel'
import { getDefaultPermissions } from './defaultPermissions'

/** Whoever makes a document owns it, and is its only member at first. */
export function getMakerAttributes(user: UserModel | null, type: EntityType) {
  const userId = user?.id ?? ''
  const addedAt = ServerTime.timestamp()
  return {
    createdBy: userId,
    ownerUserId: userId,
    members: [{ _id: newId(), userId, permissionGroup: 'ADMIN', addedBy: userId, addedAt }],
    permissions: getDefaultPermissions(user, type, { ownerUserId: userId }),
  }
}
