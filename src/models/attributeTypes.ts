/** A moment, or with `hasTime` false a calendar day, whose `date` is then midnight UTC of that day. */
export type UserDate = { date: string; hasTime: boolean }

export type Point = { x: number; y: number }

/** The top left corner of a box and its size. */
export type Bounds = Point & { width: number; height: number }

/** The list elements that several kinds of entities carry. */
export type ReactionRecord = { addedBy: string; emoji: string; addedAt: string }

export type CommentRecord = {
  _id: string
  addedBy: string
  addedAt: string
  text: string
  notifiedUsers?: { userId: string }[]
  attachments?: { attachmentId: string }[]
  reactions?: ReactionRecord[]
  addedByObject?: CreatorRecord | null
}

export type AttachmentRecord = {
  _id: string
  type: string
  /** Null for a photo of the image search that nobody has described. */
  filename: string | null
  url?: string
  thumbnailUrl?: string | null
  filesize?: number
  addedBy?: string
  addedAt?: string
}

/** Who made something, for readers who don't hold that user. */
export type CreatorRecord = {
  _id: string
  fullname: string
  avatarUrl: string | null
  avatarPalette: string | null
}
