import { textFromXML } from '../../src/text/textFromXML'
import { getChatId } from '../entities/ids'
import { userXml } from '../entities/markup'
import type { ChatRecord } from '../entities/records'
import { getPictureUrl } from '../pictures/getPicture'
import { getNoticeText } from '../texts'
import { createReactions, type Reaction } from './comments'
import { type Demo, demoId, userId } from './Demo'
import { createFile } from './files'
import type { PersonKey } from './team'
import { listMentioned, writeText } from './writeText'

interface LineExtras {
  /** Names of files that came with it. */
  files?: string[]
  reactions?: Reaction[]
  /** How often the writer has changed it since. */
  edits?: number
}

/** Who wrote what, how many hours ago; "@priya" mentions her. */
type TextRow = [writer: PersonKey, text: string, hours: number, extras?: LineExtras]

/** What happened to the chat itself. */
interface NoticeRow {
  notice:
    | 'CREATED'
    | 'NAME_UPDATED'
    | 'AVATAR_UPDATED'
    | 'ATTACHMENT_ADDED'
    | 'MEMBER_ADDED'
    | 'MEMBER_REMOVED'
  by: PersonKey
  hours: number
  people?: PersonKey[]
  names?: [old: string | null, now: string]
  files?: string[]
}

/** Oldest first. */
export type Line = TextRow | NoticeRow

export interface ChatRow {
  /** Tells apart the groups of the same people. */
  key?: string
  members: PersonKey[]
  /** Group chats may have a name, and a picture. */
  name?: string
  picture?: string
  lines: Line[]
  /** What the demo user has done with it. */
  isFavourite?: boolean
  isClosed?: boolean
}

const getHours = (line: Line | undefined) => (Array.isArray(line) ? line[2] : line?.hours) ?? 0

/** A group's own id, or the one that two people always share. */
export const getDemoChatId = ({ key, members }: Pick<ChatRow, 'key' | 'members'>): string =>
  members.length > 2
    ? demoId(`group ${key ?? members.join(' ')}`)
    : getChatId(members.map((person) => userId(person)))

export function addChat(demo: Demo, row: ChatRow): string {
  const { store } = demo.context
  const { members, name = null, picture, lines } = row
  const isGroup = members.length > 2
  const ids = members.map(userId)
  const begin = getHours(lines[0]) + 1
  const chat = demo.add('DISCUSSION', {
    _id: getDemoChatId(row),
    createdAt: demo.ago(0, begin),
    createdBy: ids[0],
    type: isGroup ? 'MULTI_USER' : 'ONE_TO_ONE',
    name,
    avatarUrl: picture ? getPictureUrl(demo.origin, picture) : null,
    avatarPalette: isGroup ? `PALETTE_${10 + members.length}` : null,
    members: ids.map((id) => ({ userId: id, addedBy: ids[0], addedAt: demo.ago(0, begin) })),
  })
  addLines(demo, chat._id, lines)
  const gone = new Set(lines.flatMap(getRemoved).map(userId))
  const held = store.get('DISCUSSION', chat._id) as ChatRecord
  store.put('DISCUSSION', {
    ...held,
    members: held.members.filter((member) => !gone.has(member.userId ?? '')),
  })
  return chat._id
}

const getRemoved = (line: Line): PersonKey[] =>
  !Array.isArray(line) && line.notice === 'MEMBER_REMOVED' ? (line.people ?? []) : []

export function addLines(demo: Demo, discussionId: string, lines: Line[]): void {
  const { store } = demo.context
  const chat = store.get('DISCUSSION', discussionId) as ChatRecord
  const attachments = lines.flatMap((line, at) => {
    const _id = demoId(`message ${discussionId} ${at}`)
    const [writer, files] = Array.isArray(line) ? [line[0], line[3]?.files] : [line.by, line.files]
    const records = (files ?? []).map((file) => {
      const record = createFile(demo, file, writer, getHours(line))
      const owner = Array.isArray(line) && line[1] ? { discussionMessageId: _id } : {}
      return { ...record, mediumUrl: record.url, ...owner }
    })
    const attachmentIds = records.map((record) => record._id)
    const content = Array.isArray(line)
      ? createMessage(demo, chat, line, attachmentIds)
      : createNotice(demo, chat, line, attachmentIds)
    demo.add('DISCUSSION_MESSAGE', {
      _id,
      createdAt: demo.ago(0, getHours(line)),
      createdBy: userId(writer),
      discussionId,
      ...content,
    })
    return records
  })
  const lastDiscussionMessageCreatedAt = demo.ago(0, getHours(lines.at(-1)))
  store.put('DISCUSSION', { ...chat, attachments, lastDiscussionMessageCreatedAt })
}

function createMessage(
  demo: Demo,
  chat: ChatRecord,
  [writer, words, hours, { reactions, edits = 0 } = {}]: TextRow,
  attachmentIds: string[],
) {
  const text = writeText(words)
  const all = chat.members.filter((member) => member.userId !== userId(writer))
  return {
    type: 'USER',
    version: 1 + edits,
    text,
    cleanText: textFromXML(text),
    notifiedUsers: words.includes('@all')
      ? all.map((member) => ({ userId: member.userId }))
      : listMentioned(words),
    reactions: createReactions(demo, reactions, hours),
    data: { attachmentIds },
  }
}

function createNotice(
  { context: { store } }: Demo,
  chat: ChatRecord,
  { notice: type, by, people = [], names }: NoticeRow,
  attachmentIds: string[],
) {
  const toNameData = (discussionName: string | null) => ({
    discussionName,
    discussionType: chat.type,
    memberNames: chat.members.flatMap((each) => store.get('USER', each.userId)?.fullname ?? []),
  })
  const data = {
    i18nCompatible: true,
    type,
    sourceUserEntityXml: userXml(store, userId(by)),
    ...(people.length > 0 && { userEntites: people.map((key) => userXml(store, userId(key))) }),
    ...(attachmentIds.length > 0 && { attachmentIds }),
    ...(type === 'AVATAR_UPDATED' && { avatarUrl: chat.avatarUrl }),
    ...(names && {
      oldDiscussionNameData: toNameData(names[0]),
      discussionNameData: toNameData(names[1]),
    }),
  }
  return { type: 'NOTICE', text: getNoticeText(data), data }
}
