import { Permissions } from '../../../src/entities/Permissions'
import type { Patch } from '../../../src/entities/patchEngine'
import { hasBlocked } from '../../access/blocked'
import { getPermissionMap, prefixes } from '../../access/permissionMaps'
import { getRole, type Role } from '../../access/roles'
import type { Context } from '../../context'
import type { DocumentType, Person } from '../../entities/records'
import { findOrInvite } from '../../entities/users'
import { denied } from '../../http/answers'
import { updateEntity } from '../changes'
import { type Author, service } from '../publish'
import { findReadable, readRecords, readText } from '../read'
import type { MessageHandler } from '.'
import { dropLostLinks } from './links'
import { checkPerson } from './people'

type Fields = Record<string, unknown>

/** Adds people to a document, known ones by id and others by their e-mail address. */
export const addMembers =
  (type: DocumentType, key: string): MessageHandler =>
  (context, data, author) => {
    const { store, clock } = context
    const document = findReadable(context, type, readText(data, key), author.userId)
    const role = getRole(store, document, author.userId)
    const rights = role ? getPermissionMap(type, document, role) : {}
    const right = `${prefixes[type]}/update/members/add`
    if (!Permissions.hasPermission(right, rights)) throw denied()
    // Nobody is to hear of a document that is gone by now.
    if (document.deleted) return
    const added = readRecords(data, 'members').map((invite) => ({
      _id: readText(invite, '_id'),
      userId: findInvited(context, invite, author),
      permissionGroup: readGroup(invite, role),
      addedBy: author.userId,
      addedAt: clock.timestamp(),
    }))
    addPeople(context, type, document._id, added, document.members, author)
  }

export const addChatMembers: MessageHandler = (context, data, author) => {
  const chat = findReadable(context, 'DISCUSSION', readText(data, 'discussionId'), author.userId)
  if (chat.type !== 'MULTI_USER') throw denied()
  if (chat.deleted) return
  const added = readRecords(data, 'members').map((invite) => ({
    userId: findInvited(context, invite, author),
    addedBy: author.userId,
    addedAt: context.clock.timestamp(),
  }))
  addPeople(context, 'DISCUSSION', chat._id, added, chat.members, author)
}

function readGroup({ permissionGroup = 'DEFAULT' }: Fields, givenBy: Role | null): unknown {
  if (permissionGroup === 'ADMIN' && givenBy !== 'ADMIN') throw denied()
  return permissionGroup
}

function findInvited(context: Context, invite: Fields, { userId }: Author): string {
  if (!invite.userId) {
    const { email, fullname } = invite
    return findOrInvite(context, readText({ email }, 'email'), String(fullname ?? email), userId)
  }
  const id = readText(invite, 'userId')
  checkPerson(context.store, id, userId)
  return id
}

function addPeople(
  context: Context,
  type: DocumentType | 'DISCUSSION',
  id: string,
  added: { userId: string }[],
  present: Person[],
  { userId }: Author,
): void {
  const known = new Set(present.map((member) => member.userId))
  const missing = added
    .filter((each) => !known.has(each.userId) && known.add(each.userId))
    // Nobody is drawn into anything by a person whom they have blocked.
    .filter((each) => !hasBlocked(context.store, each.userId, userId))
  if (missing.length === 0) return
  const invited = missing.map((each) => each.userId)
  if (type === 'PAPER') dropLostLinks(context, id, invited, userId)
  const patches = missing.map((value): Patch => {
    const matchObject = { userId: value.userId }
    return { op: 'ADD', path: '/members/_p0', value, _p0: { push: true, matchObject } }
  })
  updateEntity(context, type, id, patches, service(userId))
}
