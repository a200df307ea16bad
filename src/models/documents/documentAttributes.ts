import {
  flag,
  id,
  listOf,
  loose,
  name,
  oneOf,
  optional,
  or,
  orNull,
  type RecordOf,
  record,
  stamp,
  text,
  time,
  type ValueOf,
  word,
} from '../../basics/kinds'
import { commonFields } from '../../entities/commonFields'
import type { PermissionMap } from '../../entities/Permissions'
import { author } from '../attributeTypes'
import { enumeration } from '../enumeration'

export const Visibilities = enumeration('PRIVATE', 'PUBLIC')
export const DeleteEntities = enumeration('YES', 'CREATED_BY')
export const AddMembers = enumeration('YES', 'NO')

const member = record({
  _id: text,
  /** Null for somebody invited by address who has no account yet. */
  userId: orNull(id),
  permissionGroup: or(word, 'DEFAULT'),
  addedBy: author,
  addedAt: stamp,
  email: optional(name),
  fullname: optional(name),
  /** Other clients write it in the members of whiteboards. */
  lockedReason: optional(orNull(text)),
})

export type DocumentMember = ValueOf<typeof member>

/** What task boards, mind maps and whiteboards share. */
export const documentFields = {
  ...commonFields,
  name,
  members: listOf(member),
  archived: flag,
  archivedAt: orNull(time),
  archivedBy: orNull(id),
  defaultPermissionGroupDeleteEntities: oneOf(DeleteEntities),
  defaultPermissionGroupAddMembers: oneOf(AddMembers),
  visibility: oneOf(Visibilities),
  type: optional(text),
  ownerUserId: optional(id),
  createdBy: optional(id),
  permissions: optional(loose<PermissionMap>()),
  thumbnailPalette: optional(text),
  featured: optional(flag),
  caption: optional(text),
  language: optional(text),
  lastUpdatedBy: optional(id),
  lastUpdatedAt: optional(time),
  imageId: optional(id),
  cachedPreview: optional(text),
  cachedImageId: optional(id),
}

export type DocumentAttributes = RecordOf<typeof documentFields>
