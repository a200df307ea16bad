import type { EntityManager } from '../../entities/EntityManager'
import { escapeMarkup } from '../../i18n/escapeMarkup'
import type { DocumentModel } from '../documents/DocumentModel'
import type { DocumentMember } from '../documents/documentAttributes'
import type { UserModel } from '../people/UserModel'
import type { DiscussionModel } from './DiscussionModel'
import type { DiscussionMember } from './discussionAttributes'

/** A document's chat has the members of the document, some of whom may have no account yet. */
export type ChatMember = DiscussionMember | DocumentMember

/** The document of a document's chat, when it is held. */
export function getParent(
  discussion: DiscussionModel,
  entityManager: EntityManager,
): DocumentModel | null | undefined {
  const parentId = discussion.get('parentId')
  switch (discussion.get('type')) {
    case 'PROJECT_BOARD':
      return entityManager.getCollection('PROJECT_BOARD').get(parentId)
    case 'PROJECT':
      return entityManager.getCollection('PROJECT').get(parentId)
    case 'PAPER':
      return entityManager.getCollection('PAPER').get(parentId)
    default:
      return null
  }
}

export function getMembers(
  discussion: DiscussionModel,
  entityManager: EntityManager,
): readonly ChatMember[] {
  if (!discussion.isBoardDiscussion()) return discussion.get('members') ?? []
  return getParent(discussion, entityManager)?.get('members') ?? []
}

/** The members who are held, in the order of the members. */
export function getMemberUsers(
  discussion: DiscussionModel,
  entityManager: EntityManager,
  withoutSignedInUser = false,
): UserModel[] {
  const users = entityManager.getCollection('USER')
  const left = withoutSignedInUser ? entityManager.user?.id : undefined
  return getMembers(discussion, entityManager).flatMap(({ userId }) =>
    userId === left ? [] : (users.get(userId) ?? []),
  )
}

/** Each name as markup that keeps its own direction of writing. */
export const toHtmlNames = (names: readonly string[]): string =>
  names.map((name) => `<bdi>${escapeMarkup(name)}</bdi>`).join(', ')

/** The one whom the user chats with: the user, in the chat that has no other member. */
function findOtherMember(
  discussion: DiscussionModel,
  user: UserModel | null,
): DiscussionMember | undefined {
  const members = discussion.get('members') ?? []
  const [first] = members
  if (first && members.length === 1) return { ...first, userId: user?.id ?? null }
  return members.find(({ userId }) => userId !== user?.id)
}

/** The contact entry of the one whom the user chats with. */
export function getOtherContact(discussion: DiscussionModel, { user }: EntityManager) {
  const userId = findOtherMember(discussion, user)?.userId
  return userId ? user?.getContact(userId) : undefined
}

/** Somebody without an account is a user of whom only the member's record is known. */
export function getOtherMember(
  discussion: DiscussionModel,
  entityManager: EntityManager,
): UserModel | undefined {
  if (!discussion.isDirectDiscussion()) {
    throw new Error('Can only getOtherMember on direct discussions. type=ONE_TO_ONE')
  }
  const { user } = entityManager
  const member = findOtherMember(discussion, user)
  if (user && member?.userId === user.id) return user
  const users = entityManager.getCollection('USER')
  return member?.userId ? users.get(member.userId) : users.build({ ...member })
}
