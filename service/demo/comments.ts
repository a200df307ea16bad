import { describeCreator } from '../entities/creator'
import type { UserRecord } from '../entities/records'
import { type Demo, demoId, userId } from './Demo'
import type { PersonKey } from './team'
import { listMentioned, writeText } from './writeText'

interface CommentExtras {
  /** Names of files that came with it. */
  files?: string[]
  reactions?: Reaction[]
}

export type Reaction = [who: PersonKey, emoji: string]

/** Who wrote what, how many hours ago; "@priya" mentions her. */
export type CommentRow = [PersonKey, string, number, CommentExtras?]

export const createReactions = (demo: Demo, rows: Reaction[] = [], hours = 2) =>
  rows.map(([who, emoji]) => ({ addedBy: userId(who), emoji, addedAt: demo.ago(0, hours) }))

/** Clients find the name of a member themselves. */
const describeGuest = (user?: UserRecord) =>
  user?.status === 'CURRENT' ? null : describeCreator(user)

/** The comments on a task, a branch or something on a whiteboard, as `name` names it. */
export const createComments = (demo: Demo, name: string, rows: CommentRow[] = []) =>
  rows.map(([writer, text, hours, { files = [], reactions } = {}], at) => ({
    _id: demoId(`comment ${name} ${at}`),
    addedBy: userId(writer),
    addedAt: demo.ago(0, hours),
    addedByObject: describeGuest(demo.context.store.get('USER', userId(writer))),
    text: writeText(text),
    notifiedUsers: listMentioned(text),
    attachments: files.map((file) => ({ attachmentId: demoId(`file ${file} ${writer}`) })),
    reactions: createReactions(demo, reactions, hours / 2),
  }))
