import { listOf, name, optional, orNull, record, type ValueOf, word } from '../basics/kinds'
import type { Translate } from './lookup'

const anyName = optional(name)

/** What the data of a chat's notification or notice tells about the chat's name. */
export const discussionNameData = record({
  discussionName: optional(orNull(name)),
  discussionType: optional(word),
  projectName: anyName,
  paperName: anyName,
  projectBoardName: anyName,
  /** The other member of a chat of two. */
  memberName: anyName,
  memberNames: optional(listOf(name)),
})

export type DiscussionNameData = ValueOf<typeof discussionNameData>

/** The name that a chat is shown under, as plain text. */
export function getDiscussionName(
  nameData: DiscussionNameData | null | undefined,
  t: Translate,
): string {
  const data = nameData ?? {}
  if (data.discussionName) return data.discussionName
  switch (data.discussionType) {
    case 'PROJECT':
      return data.projectName ?? ''
    case 'PAPER':
      return data.paperName ?? ''
    case 'PROJECT_BOARD':
      return data.projectBoardName ?? ''
    case 'ONE_TO_ONE':
      return data.memberName || t('yourself')
    case 'MULTI_USER':
      return joinMemberNames(data.memberNames ?? [], t)
    default:
      return ''
  }
}

function joinMemberNames(names: readonly string[], t: Translate): string {
  if (names.length < 2) return names.join(', ')
  if (names.length > 3) {
    const nameOne = names.slice(0, 2).join(', ')
    return t('{{nameOne}} and {{otherCount}} others', { nameOne, otherCount: names.length - 2 })
  }
  const nameOne = names.slice(0, -1).join(', ')
  return t('{{nameOne}} and {{nameTwo}}', { nameOne, nameTwo: names.at(-1) })
}
