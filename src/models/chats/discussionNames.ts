import type { EntityManager } from '../../entities/EntityManager'
import type { Translate } from '../../i18n/lookup'
import { clipText } from '../../text/clipText'
import { keepOrder } from '../../text/keepOrder'
import type { UserModel } from '../people/UserModel'
import type { DiscussionModel } from './DiscussionModel'
import { getMemberUsers, getOtherMember, getParent, toHtmlNames } from './discussionMembers'

export const MAX_NAMES = 10

const MAX_LABEL_LENGTH = 18

export type DiscussionName = {
  name: string
  nameHtml: string
  /** The members whom the name leaves out. */
  tooltip: { text: string; title: string; titleHtml: string } | null
}

type NameOptions = {
  entityManager: EntityManager
  t: Translate
  /** Whether the name tells how many members it leaves out. */
  appendOthersCount: boolean
  withoutSignedInUser: boolean
}

/** The name that the user sees a chat under. */
export function getDiscussionName(
  discussion: DiscussionModel,
  options: NameOptions,
): DiscussionName {
  const own = discussion.get('name')
  if (!own && discussion.isGroupDiscussion()) return getGroupName(discussion, options)
  const name = own || getOtherName(discussion, options)
  return { name, nameHtml: name && toHtmlNames([name]), tooltip: null }
}

function getOtherName(discussion: DiscussionModel, { entityManager, t }: NameOptions): string {
  if (!discussion.isDirectDiscussion())
    return getParent(discussion, entityManager)?.get('name') ?? ''
  return getOtherMember(discussion, entityManager)?.getDisplayName() ?? t('Unknown')
}

function getGroupName(discussion: DiscussionModel, options: NameOptions): DiscussionName {
  const { entityManager, t, appendOthersCount, withoutSignedInUser } = options
  const users = getMemberUsers(discussion, entityManager, withoutSignedInUser)
  const names = users.map((user) => keepOrder(user.getDisplayName()))
  if (names.length === 0) return { name: t('yourself'), nameHtml: t('yourself'), tooltip: null }
  const kept = names.slice(0, MAX_NAMES)
  const others = names.slice(MAX_NAMES)
  const text = t('and {{count}} other', { count: others.length })
  const suffix = others.length > 0 && appendOthersCount ? ` ${text}` : ''
  return {
    name: kept.join(', ') + suffix,
    nameHtml: toHtmlNames(kept) + suffix,
    tooltip:
      others.length > 0 ? { text, title: others.join(', '), titleHtml: toHtmlNames(others) } : null,
  }
}

/** What stands in the empty message composer. */
export function getPlaceholderText(discussion: DiscussionModel, options: NameOptions): string {
  const { entityManager, t } = options
  if (isNotesChat(discussion, entityManager)) return t('Leave a note')
  const { name } = getDiscussionName(discussion, options)
  return t('Message {{label}}', { label: clipText(name, MAX_LABEL_LENGTH) })
}

const isNotesChat = (discussion: DiscussionModel, entityManager: EntityManager): boolean =>
  discussion.isDirectDiscussion() &&
  getOtherMember(discussion, entityManager) === entityManager.user

/** Finds a chat by its name or by a member; of the selected users each must be a member. */
export function nameOrMemberContains(
  discussion: DiscussionModel,
  entityManager: EntityManager,
  text: string,
  selectedUsers: readonly UserModel[] = [],
): boolean {
  const members = getMemberUsers(discussion, entityManager, true)
  const emails = new Set(members.map((user) => user.get('email')))
  if (!selectedUsers.every((user) => emails.has(user.get('email')))) return false
  const label = discussion.get('name') || getParent(discussion, entityManager)?.get('name')
  if (label?.toLowerCase().includes(text.toLowerCase())) return true
  return members.some((user) => user.nameOrEmailContains(text))
}
