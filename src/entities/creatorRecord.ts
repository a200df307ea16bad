import type { CreatorRecord } from '../models/attributeTypes'
import type { UserModel } from '../models/people/UserModel'

/** Who made something, as it is kept with it for readers who don't hold that user. */
export const toCreatorRecord = (user: UserModel): CreatorRecord => ({
  _id: user.id,
  fullname: user.getDisplayName(),
  avatarUrl: user.get('avatarUrl'),
  avatarPalette: user.get('avatarPalette'),
})
