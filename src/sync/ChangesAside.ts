import type { Patch } from '../entities/patchEngine'
import { getPlaces, isLayout } from './branchPlaces'
import { isDeletion, isRestoration, listPatches, type QueuedMessage } from './messages'
import { getEntityId } from './PendingChanges'

/** Where something lies: what goes there with it goes first, and nothing around it is deleted before. */
const PLACES = ['/parentId', '/groupId', '/projectId']

export const isMove = (message: QueuedMessage): boolean =>
  listPatches(message).some(({ path }) => PLACES.includes(path))

/** Whether a later change of the same entity sets all anew that a message sets. */
export function isOverwritten(message: QueuedMessage, later: QueuedMessage): boolean {
  const isUpdate = [message, later].every(({ type }) => type === 'UPDATE_ENTITY')
  if (!isUpdate || getEntityId(message) !== getEntityId(later)) return false
  // The path is the same for all elements of a list.
  const getTarget = ({ path, _p0 }: Patch) => JSON.stringify([path, _p0])
  const set = listPatches(later).flatMap((each) => (each.op === 'UPDATE' ? [getTarget(each)] : []))
  return listPatches(message).every((each) => each.op === 'UPDATE' && set.includes(getTarget(each)))
}

/** What a message is about: of those about the same, an earlier one has to arrive first. */
function getSubjects(message: QueuedMessage): string[] {
  const placeOf = (id: string) => `place of ${id}`
  const id = getEntityId(message)
  if (id !== null) return isMove(message) ? [id, placeOf(id)] : [id]
  // Where a branch stands has nothing to do with what it says.
  if (isLayout(message)) return getPlaces(message).map(({ paperItemId }) => placeOf(paperItemId))
  const ids = Object.entries(message.data).flatMap(([name, value]) =>
    name.endsWith('Id') && typeof value === 'string' ? [value] : [],
  )
  return ids.length > 0 ? ids : [message.type]
}

/** Whom or what the server doesn't know, or not there, before the message has arrived. */
function getNewIds(message: QueuedMessage): string[] {
  const id = getEntityId(message)
  if (message.type === 'CREATE_ENTITY' && id !== null) return [id]
  // The reminder of a new date names that.
  const added = listPatches(message).flatMap(({ op, value }) => (op === 'ADD' ? [value] : []))
  if (id !== null) return (added as ({ _id?: string } | null)[]).flatMap((each) => each?._id ?? [])
  const { members } = message.data as { members?: { userId?: string | null }[] }
  return (members ?? []).flatMap(({ userId }) => userId ?? [])
}

/**
 * Changes that can't be sent for now, and the later ones that need them: those about the same, and
 * whatever names something that the server doesn't know yet. Nothing of it is stored, so that the next
 * start tries them all again.
 */
export class ChangesAside {
  private readonly messages = new Set<QueuedMessage>()
  private readonly subjects = new Set<string>()
  private readonly newIds = new Set<string>()
  /** What copies are to be made of. */
  private readonly copiedIds = new Set<string>()
  private hasMoves = false
  private hasDeletions = false

  has(message: QueuedMessage): boolean {
    return this.messages.has(message)
  }

  getAll(): QueuedMessage[] {
    return [...this.messages]
  }

  add(message: QueuedMessage): void {
    this.messages.add(message)
    const copiedIds = new Set(message.copiedIds)
    for (const id of copiedIds) this.copiedIds.add(id)
    // People go on with what is to be copied.
    const subjects = getSubjects(message).filter((subject) => !copiedIds.has(subject))
    for (const subject of subjects) this.subjects.add(subject)
    for (const id of getNewIds(message)) this.newIds.add(id)
    this.hasMoves ||= isMove(message)
    this.hasDeletions ||= isDeletion(message)
  }

  /** Whether the message has to wait for one of these. */
  isNeededBy(message: QueuedMessage): boolean {
    if (this.messages.size === 0) return false
    const needed = [...getSubjects(message), ...(message.copiedIds ?? [])]
    if (needed.some((subject) => this.subjects.has(subject))) return true
    // What was moved away would go with it, and a copy that is still to be made would lack it.
    if (isDeletion(message) && (this.hasMoves || this.copiedIds.has(message.data.id as string))) {
      return true
    }
    // What a paste brings back would go again with a deletion that comes after it.
    if (this.hasDeletions && isRestoration(message)) return true
    // What has gone from a document would be copied, too. A task holds nothing that could go.
    const isOfDocument = message.copiedIds && !message.data.taskId
    if (isOfDocument && (this.hasMoves || this.hasDeletions)) return true
    if (this.newIds.size === 0) return false
    // Some stand in the path of a patch or in a text.
    const words = JSON.stringify(message.data).match(/[\w-]+/g) ?? []
    return words.some((word) => this.newIds.has(word))
  }

  remove(message: QueuedMessage): void {
    this.messages.delete(message)
  }
}
