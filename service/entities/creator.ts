import type { CreatorRecord } from '../../src/models/attributeTypes'
import type { UserRecord } from './records'

/** Goes with what somebody made, for readers who know nothing else of them. */
export const describeCreator = (user: UserRecord | undefined): CreatorRecord | null =>
  user
    ? {
        _id: user._id,
        fullname: user.fullname,
        avatarUrl: (user.avatarUrl as string | null) ?? null,
        avatarPalette: (user.avatarPalette as string | null) ?? null,
      }
    : null
