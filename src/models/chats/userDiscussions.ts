import { ServerTime } from '../../basics/serverTime'
import type { EntityManager } from '../../entities/EntityManager'
import { PatchBuilder } from '../../entities/PatchBuilder'
import { DateUtils } from '../../i18n/DateUtils'
import type { DateTime } from '../../i18n/dayjs'
import type { UserModel } from '../people/UserModel'
import type { UserAttributes, UserDiscussionState } from '../people/userAttributes'

/** What the user's own record of a chat says, with dates to calculate with. */
export type UserDiscussion = {
  closedAt: DateTime | null
  /** The epoch while the user hasn't seen any message. */
  lastSeenDiscussionMessageCreatedAt: DateTime
  favourite: boolean | undefined
  lastInteractedAt: DateTime | null
}

export function getDiscussionState(
  user: UserModel,
  discussionId: string,
  usePrevious = false,
): UserDiscussionState | undefined {
  const discussions = usePrevious ? user.previous('discussions') : user.get('discussions')
  return discussions[discussionId]
}

export function getDiscussion(
  user: UserModel,
  discussionId: string,
  usePrevious?: boolean,
): UserDiscussion {
  const state = getDiscussionState(user, discussionId, usePrevious)
  return {
    closedAt: toDate(state?.closedAt),
    lastSeenDiscussionMessageCreatedAt: DateUtils.createDateFast(
      state?.lastSeenDiscussionMessageCreatedAt ?? 0,
    ),
    favourite: state?.favourite,
    lastInteractedAt: toDate(state?.lastInteractedAt),
  }
}

const toDate = (time: string | null | undefined): DateTime | null =>
  time ? DateUtils.createDateFast(time) : null

export function updateDiscussionState<Field extends keyof UserDiscussionState>(
  user: UserModel,
  entityManager: EntityManager,
  discussionId: string,
  field: Field,
  value: UserDiscussionState[Field],
): void {
  const patches = new PatchBuilder<UserAttributes>()
    .updateByKey('discussions', discussionId, field, value)
    .getPatches()
  entityManager.updateEntity({ entity: user, patches })
}

export function setDiscussionLastInteractedAt(
  user: UserModel,
  entityManager: EntityManager,
  discussionId: string,
): void {
  const now = ServerTime.timestamp()
  updateDiscussionState(user, entityManager, discussionId, 'lastInteractedAt', now)
}
