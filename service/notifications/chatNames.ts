import type { DiscussionNameData } from '../../src/i18n/getDiscussionName'
import { type ChatRecord, isDocumentType } from '../entities/records'
import type { Store } from '../store/Store'

/** What a reader's client makes the name of a chat from. Without a reader, it names everybody. */
export function getNameData(
  store: Store,
  chat: ChatRecord,
  readerId: string | null,
): DiscussionNameData {
  const { type, name, parentId, members } = chat
  const common = { discussionName: name, discussionType: type }
  if (isDocumentType(type)) {
    const documentName = store.get(type, parentId)?.name
    const key = (
      { PROJECT: 'projectName', PAPER: 'paperName', PROJECT_BOARD: 'projectBoardName' } as const
    )[type]
    return { ...common, [key]: documentName }
  }
  const memberNames = members
    .filter(({ userId }) => userId !== readerId)
    .flatMap(({ userId }) => store.get('USER', userId)?.fullname ?? [])
  return type === 'ONE_TO_ONE'
    ? { ...common, memberName: memberNames[0] }
    : { ...common, memberNames }
}

/** Names a chat in the data of a notification. */
export const getChatData = (store: Store, chat: ChatRecord, readerId: string) => ({
  discussionId: chat._id,
  discussionType: chat.type,
  parentId: chat.parentId,
  discussionNameData: getNameData(store, chat, readerId),
})
