import type { EntityManager } from '../../entities/EntityManager'
import { PatchBuilder } from '../../entities/PatchBuilder'
import { i18n } from '../../i18n/i18n'
import { tellOfAbsent, tellOfRefusedMembers } from '../people/tellOfAbsent'
import type { PickedPerson } from './createDiscussion'
import type { DiscussionModel } from './DiscussionModel'
import type { DiscussionAttributes } from './discussionAttributes'

export interface DiscussionChange {
  /** Null leaves it as it is. */
  name: string | null
  /** Null takes the picture away, without a value it stays. */
  avatarUrl?: string | null
  removedUserIds: readonly string[]
  addedPeople: readonly PickedPerson[]
}

/** Changes a group. Those added become members when the server's answer comes. */
export function changeDiscussion(
  discussion: DiscussionModel,
  { name, avatarUrl, removedUserIds, addedPeople }: DiscussionChange,
  entityManager: EntityManager,
): void {
  const builder = new PatchBuilder<DiscussionAttributes>()
  if (name && name !== discussion.get('name')) builder.update('name', name)
  if (avatarUrl !== undefined && avatarUrl !== discussion.get('avatarUrl')) {
    builder.update('avatarUrl', avatarUrl)
  }
  for (const userId of removedUserIds) builder.removeByObject('members', { userId })
  entityManager.updateEntity({ entity: discussion, patches: builder.getPatches() })
  if (addedPeople.length === 0) return
  const members = addedPeople.map(toInvite)
  entityManager.queueCustomMessage({
    messageType: 'ADD_DISCUSSION_MEMBERS',
    data: { discussionId: discussion.id, members },
    processedCallback(status) {
      const memberIds = (discussion.get('members') ?? []).map(({ userId }) => userId)
      if (status === 200) tellOfAbsent(members, memberIds, entityManager)
      const { name } = discussion.getDiscussionName(entityManager, i18n.t)
      tellOfRefusedMembers(status, name)
    },
  })
}

function toInvite({ user, isInvitee }: PickedPerson) {
  if (!isInvitee) return { userId: user.id }
  const email = user.get('email')
  return { email, fullname: email }
}
