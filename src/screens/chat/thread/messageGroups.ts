import type { DiscussionMessageModel } from '../../../models/chats/DiscussionMessageModel'
import type { Messages } from './messageWindow'

/** A message with its place among those beside it. */
export interface MessageRow {
  /** The message's id. */
  key: string
  message: DiscussionMessageModel
  /** The first of a day, which stands above it. */
  isFirstOfDay: boolean
  /** The first and the last of those that one person wrote in a row on one day. */
  isGroupParent: boolean
  isGroupEnd: boolean
}

const getSender = (message: DiscussionMessageModel) => message.get('createdBy') ?? null

/** Of the device's calendar. */
const getDay = (message: DiscussionMessageModel) =>
  new Date(message.get('createdAt')).toDateString()

/** Rows that are as before stay the same objects, so that only the others are drawn again. */
export function groupMessages(
  messages: Messages,
  before: readonly MessageRow[] = [],
): MessageRow[] {
  const rows: MessageRow[] = []
  let day = ''
  for (const message of messages) {
    const last = rows.at(-1)
    const today = getDay(message)
    const isFirstOfDay = today !== day
    const isOther = isFirstOfDay
      ? getSender(message) !== null
      : getSender(message) !== (last && getSender(last.message))
    if (last) last.isGroupEnd = isFirstOfDay || isOther
    const isGroupParent = isOther || (!isFirstOfDay && last?.message.isTypeNotice() === true)
    rows.push({ key: message.id, message, isFirstOfDay, isGroupParent, isGroupEnd: true })
    day = today
  }
  return keepRows(rows, before)
}

function keepRows(rows: MessageRow[], before: readonly MessageRow[]): MessageRow[] {
  const known = new Map(before.map((row) => [row.key, row]))
  return rows.map((row) => {
    const last = known.get(row.key)
    return last && isSame(last, row) ? last : row
  })
}

const isSame = (a: MessageRow, b: MessageRow): boolean =>
  a.message === b.message &&
  a.isFirstOfDay === b.isFirstOfDay &&
  a.isGroupParent === b.isGroupParent &&
  a.isGroupEnd === b.isGroupEnd
