import type { DocumentRecord, DocumentType, Member } from '../entities/records'
import { type Demo, demoId, userId } from './Demo'
import type { PersonKey } from './team'

type Group = Member['permissionGroup']

/** Who is in a document, the owner first. Without a group someone is an ordinary member. */
type MemberRow = PersonKey | [PersonKey, Group]

export interface DocumentRow {
  /** Names the document inside the demo data. */
  key: string
  name: string
  members: MemberRow[]
  /** Days since it was made, and since anything in it changed. */
  created: number
  touched?: number
  more?: Partial<DocumentRecord>
  /** How a task board looks to its members. */
  theme?: 'CLASSIC' | 'OUTLINE' | 'NEON'
}

export const documentId = (key: string): string => demoId(`document ${key}`)

export const chatIdOf = (key: string): string => demoId(`chat ${key}`)

export const toPersonKey = (row: MemberRow): PersonKey => (typeof row === 'string' ? row : row[0])

/** Adds a task board, mind map or whiteboard with its members and its chat. */
export function addDocument(demo: Demo, type: DocumentType, row: DocumentRow): DocumentRecord {
  const { key, name, members, created, touched = 1, more } = row
  const people = members.map(toPersonKey)
  const [owner = 'ellen', second = owner] = people
  const document = demo.add(type, {
    _id: documentId(key),
    createdAt: demo.ago(created),
    createdBy: userId(owner),
    ownerUserId: userId(owner),
    name,
    type: 'NORMAL',
    visibility: 'PRIVATE',
    archivedAt: more?.archived ? demo.ago(touched) : null,
    archivedBy: more?.archived ? userId(owner) : null,
    imageId: `preview-${key}`,
    defaultPermissionGroupDeleteEntities: 'YES',
    defaultPermissionGroupAddMembers: 'YES',
    members: members.map((member, at) => ({
      _id: demoId(`member ${key} ${toPersonKey(member)}`),
      userId: userId(toPersonKey(member)),
      permissionGroup: at === 0 ? 'ADMIN' : typeof member === 'string' ? 'DEFAULT' : member[1],
      addedBy: userId(owner),
      addedAt: demo.ago(created),
    })),
    lastUpdatedBy: userId(touched < 2 ? second : owner),
    lastUpdatedAt: demo.ago(touched),
    ...more,
  }) as DocumentRecord
  if (document.type === 'NORMAL' && !document.parentBoardId) addChat(demo, type, document, key)
  noteOpening(demo, type, document, row)
  return document
}

function addChat(demo: Demo, type: DocumentType, document: DocumentRecord, key: string): void {
  demo.add('DISCUSSION', {
    _id: chatIdOf(key),
    createdAt: document.createdAt,
    createdBy: document.createdBy,
    type,
    parentId: document._id,
    name: null,
    avatarUrl: null,
    avatarPalette: null,
  })
}

const settings = {
  PROJECT: 'projectSettings2',
  PAPER: 'paperSettings2',
  PROJECT_BOARD: 'projectBoardSettings2',
}

/** The lists of recent documents go by when each person last opened them. */
function noteOpening(
  { context: { store } }: Demo,
  type: DocumentType,
  document: DocumentRecord,
  { members, theme }: DocumentRow,
): void {
  for (const key of members.map(toPersonKey)) {
    const user = store.get('USER', userId(key))
    if (!user) continue
    const held = user[settings[type]] as Record<string, unknown>
    const state = { lastOpenedAt: document.lastUpdatedAt, ...(theme && { theme }) }
    const opened = { ...held, [document._id]: state }
    store.put('USER', { ...user, [settings[type]]: opened })
  }
}
