import {
  address,
  flag,
  id,
  listOf,
  name,
  number,
  optional,
  or,
  orNull,
  record,
  stamp,
  text,
  time,
  type ValueOf,
} from '../basics/kinds'

export const userDate = record({ date: time, hasTime: flag })

/** A moment, or with `hasTime` false a calendar day, whose `date` is then midnight UTC of that day. */
export type UserDate = ValueOf<typeof userDate>

export const point = record({ x: number, y: number })

export type Point = ValueOf<typeof point>

/** The top left corner of a box and its size. */
export type Bounds = Point & { width: number; height: number }

export const person = record({ userId: id })

/** The id of who did something; empty where nobody knows. */
export const author = or(id, '')

/** Who made something, for readers who don't hold that user. */
export const creator = record({
  _id: id,
  fullname: name,
  avatarUrl: orNull(address),
  avatarPalette: orNull(text),
})

export type CreatorRecord = ValueOf<typeof creator>

// The list elements that several kinds of entities carry.

export const reaction = record({ addedBy: id, emoji: id, addedAt: stamp })

export type ReactionRecord = ValueOf<typeof reaction>

export const comment = record({
  _id: id,
  addedBy: author,
  addedAt: stamp,
  text,
  notifiedUsers: optional(listOf(person)),
  attachments: optional(listOf(record({ attachmentId: id }))),
  reactions: optional(listOf(reaction)),
  addedByObject: optional(orNull(creator)),
})

export type CommentRecord = ValueOf<typeof comment>

export const attachmentFields = {
  _id: id,
  type: text,
  /** Null for a photo of the image search that nobody has described. */
  filename: orNull(name),
  url: optional(address),
  thumbnailUrl: optional(orNull(address)),
  filesize: optional(number),
  addedBy: optional(author),
  addedAt: optional(time),
}

export const attachment = record(attachmentFields)

export type AttachmentRecord = ValueOf<typeof attachment>
