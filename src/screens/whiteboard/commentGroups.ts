import type { CommentRecord } from '../../models/attributeTypes'

export interface GroupedComment {
  key: string
  comment: CommentRecord
  /** The first of its day. */
  isStartOfDay: boolean
  /** The first of those that one person wrote in a row on that day. */
  isStartOfGroup: boolean
}

/** The comments of an item, which come as they were added, newest first. */
export const groupComments = (comments: readonly CommentRecord[]): GroupedComment[] =>
  comments
    .map((comment, index) => {
      const before = comments[index - 1]
      const isStartOfDay = !before || getDay(before) !== getDay(comment)
      const isStartOfGroup = isStartOfDay || before?.addedBy !== comment.addedBy
      return { key: comment._id, comment, isStartOfDay, isStartOfGroup }
    })
    .reverse()

/** On this device's calendar. */
const getDay = ({ addedAt }: CommentRecord): string => new Date(addedAt ?? '').toDateString()
