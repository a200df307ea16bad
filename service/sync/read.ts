import type { EntityType } from '../../src/entities/EntityTypes'
import { canRead } from '../access/readers'
import { isPartType, isPublic, parentDocuments } from '../access/roles'
import type { Context } from '../context'
import {
  type ChatRecord,
  type DocumentRecord,
  type EntityRecord,
  type EntityRecords,
  isDocumentType,
} from '../entities/records'
import { badRequest, denied, notFound, Refusal } from '../http/answers'
import type { Store } from '../store/Store'

type Fields = Record<string, unknown>

/** A text that the message can't do without. */
export function readText(data: Fields, name: string): string {
  const value = data[name]
  if (typeof value !== 'string' || value === '') throw badRequest(`"${name}" has to be a text.`)
  return value
}

export function readRecords(data: Fields, name: string): Fields[] {
  const value = data[name]
  if (!Array.isArray(value) || value.some((each) => typeof each !== 'object' || each === null)) {
    throw badRequest(`"${name}" has to be a list of records.`)
  }
  return value
}

/** The entity that a message speaks of, when its sender may see it. */
export function findReadable<T extends EntityType>(
  { store }: Context,
  type: T,
  id: string,
  userId: string,
): EntityRecords[T] {
  const record = store.get(type, id) as EntityRecords[T] | undefined
  if (!record) throw notFound()
  if (!canRead(store, type, record, userId)) throw asksForPassword(type, record) ?? denied()
  return record
}

/** Clients then ask their user for it. */
function asksForPassword(type: EntityType, record: EntityRecord): Refusal | null {
  if (type !== 'PAPER' || !record.publicPasswordSet || !isPublic(record as DocumentRecord)) {
    return null
  }
  const reason = 'PUBLIC_PAPER_PASSWORD_PROTECTED'
  return new Refusal(403, 'PERMISSION_DENIED', {
    results: { 'paper/read': { value: 'NO', reason } },
  })
}

/** Deleted itself, or together with the chat or document that it is part of. */
export function isGone(store: Store, type: EntityType, record: EntityRecord): boolean {
  if (record.deleted) return true
  if (type === 'DISCUSSION_MESSAGE') {
    const chat = store.get('DISCUSSION', record.discussionId as string)
    return chat !== undefined && isGone(store, 'DISCUSSION', chat)
  }
  if (type === 'DISCUSSION') {
    const { type: documentType, parentId } = record as ChatRecord
    return isDocumentType(documentType) && store.get(documentType, parentId)?.deleted === true
  }
  if (!isPartType(type)) return false
  const [documentType, attribute] = parentDocuments[type]
  return store.get(documentType, record[attribute] as string)?.deleted === true
}
