import { entityXml } from '../../src/i18n/entityXml'
import type { Context } from '../context'
import { compareLists } from '../entities/compareLists'
import { userXml } from '../entities/markup'
import {
  type DocumentRecord,
  type DocumentType,
  isDocumentType,
  type Member,
} from '../entities/records'
import type { Change } from '../sync/changes'
import { notify, takeLatest } from './notify'

/** How the data of notifications calls each kind of document. */
const documentKeys = {
  PROJECT: 'project',
  PAPER: 'paper',
  PROJECT_BOARD: 'projectBoard',
} as const

/** Members hear of what happens to a document as a whole and to their place in it. */
export function tellMembers(context: Context, change: Change): void {
  const { type, before, after, author } = change
  if (!isDocumentType(type) || !before || !context.store.get('USER', author.userId)) return
  const document = after as DocumentRecord
  const old = before as DocumentRecord
  const { added, removed, kept } = compareLists(old.members, document.members, getUserId)
  const tell = (to: Member[], event: string, more: object = {}) => {
    const others = to.map(getUserId).filter((id) => id !== author.userId)
    const data = { ...getData(context, type, document, event, author.userId), ...more }
    notify(context, others, { type, data }, takeLatest)
  }
  tell(removed, 'MEMBER_REMOVED')
  tell(added, 'MEMBER_ADDED')
  for (const { old: earlier, now } of kept) {
    const { permissionGroup } = now
    if (earlier.permissionGroup === permissionGroup) continue
    tell([now], 'MEMBER_PERMISSION_GROUP_UPDATED', { permissionGroup })
  }
  const members = kept.map(({ now }) => now)
  for (const [event, more] of getEvents(type, old, document)) tell(members, event, more)
}

const getUserId = ({ userId }: Member) => userId

function getEvents(
  type: DocumentType,
  old: DocumentRecord,
  { deleted, archived, name, visibility }: DocumentRecord,
): [string, object?][] {
  const events: [string, object?][] = []
  if (old.deleted !== deleted) events.push([deleted ? 'DELETED' : 'UNDELETED'])
  if (old.archived !== archived) events.push([archived ? 'ARCHIVED' : 'UNARCHIVED'])
  if (old.visibility !== visibility) events.push(['VISIBILITY_UPDATED', { visibility }])
  if (old.name !== name) {
    const key = documentKeys[type]
    const oldKey = `old${key.charAt(0).toUpperCase()}${key.slice(1)}EntityXml`
    const text = entityXml({ text: old.name, type, id: old._id, dynamicContent: false })
    events.push(['NAME_UPDATED', { [oldKey]: text }])
  }
  return events
}

/** What is gone for the reader is only named: nobody is to fetch it. */
const isGone = (event: string) => event === 'DELETED' || event === 'MEMBER_REMOVED'

function getData(
  { store }: Context,
  type: DocumentType,
  { _id, name }: DocumentRecord,
  event: string,
  authorId: string,
) {
  const key = documentKeys[type]
  const dynamicContent = !isGone(event) && event !== 'NAME_UPDATED'
  const userKey = event === 'MEMBER_ADDED' ? 'addedByUserEntityXml' : 'sourceUserEntityXml'
  return {
    type: event,
    ...(!isGone(event) && { [`${key}Id`]: _id }),
    [`${key}EntityXml`]: entityXml({ text: name, type, id: _id, dynamicContent }),
    [userKey]: userXml(store, authorId),
  }
}
