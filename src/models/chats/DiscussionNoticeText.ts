import { escapeMarkup } from '../../i18n/escapeMarkup'
import { getDiscussionName } from '../../i18n/getDiscussionName'
import type { Translate } from '../../i18n/lookup'
import type { DiscussionNoticeData } from './messageAttributes'

type NoticeOptions = { data: DiscussionNoticeData | null | undefined; t: Translate }

/** The text of a notice in the reader's language, as entity markup; false when it has none here. */
function getText({ data, t }: NoticeOptions): string | false {
  if (!data?.i18nCompatible) return false
  const userName = data.sourceUserEntityXml
  switch (data.type) {
    case 'CREATED':
      return t('{{userName}} created chat', { userName })
    case 'NAME_UPDATED':
      return t('{{userName}} changed name from {{oldChatName}} to {{chatName}}', {
        userName,
        oldChatName: escapeMarkup(getDiscussionName(data.oldDiscussionNameData, t)),
        chatName: escapeMarkup(getDiscussionName(data.discussionNameData, t)),
      })
    case 'AVATAR_UPDATED':
      return data.avatarUrl
        ? t('{{userName}} changed chat image', { userName })
        : t('{{userName}} removed chat image', { userName })
    case 'ATTACHMENT_ADDED': {
      const count = data.attachmentIds?.length ?? 0
      return t('{{userName}} uploaded {{count}} attachment', { userName, count })
    }
    case 'MEMBER_REMOVED':
      return t('{{userNames}} left', { userNames: listUsers(data.userEntites, t) })
    case 'MEMBER_ADDED':
      return t('{{userNames}} joined', { userNames: listUsers(data.userEntites, t) })
    default:
      return false
  }
}

function listUsers(names: readonly string[] = [], t: Translate): string {
  if (names.length < 2) return names.join('')
  const nameOne = names.slice(0, -1).join(', ')
  return t('{{nameOne}} and {{nameTwo}}', { nameOne, nameTwo: names.at(-1) })
}

export const DiscussionNoticeText = { getText }
