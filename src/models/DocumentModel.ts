import { ServerTime } from '../api/serverTime'
import type { CommonAttributes, EntityAttributes } from '../entities/BaseModel'
import { BaseModel } from '../entities/BaseModel'
import type { EntityManager } from '../entities/EntityManager'
import { PatchBuilder } from '../entities/PatchBuilder'
import type { PermissionMap } from '../entities/Permissions'
import type { DiscussionModel } from './DiscussionModel'
import { enumeration } from './enumeration'

const Visibilities = enumeration('PRIVATE', 'PUBLIC')
const DeleteEntities = enumeration('YES', 'CREATED_BY')
const AddMembers = enumeration('YES', 'NO')

export type DocumentMember = {
  _id: string
  /** Null for somebody invited by address who has no account yet. */
  userId: string | null
  permissionGroup: string
  addedBy: string
  addedAt: string
  email?: string
  fullname?: string
}

export type DocumentAttributes = CommonAttributes & {
  name: string
  members: DocumentMember[]
  archived: boolean
  archivedAt: string | null
  archivedBy: string | null
  defaultPermissionGroupDeleteEntities: keyof typeof DeleteEntities
  defaultPermissionGroupAddMembers: keyof typeof AddMembers
  visibility: keyof typeof Visibilities
  type?: string
  ownerUserId?: string
  createdBy?: string
  permissions?: PermissionMap
  thumbnailPalette?: string
  featured?: boolean
  caption?: string
  language?: string
  lastUpdatedBy?: string
  lastUpdatedAt?: string
  imageId?: string
  cachedPreview?: string
  cachedImageId?: string
}

/** What task boards, mind maps and whiteboards have in common. */
export abstract class DocumentModel<
  A extends DocumentAttributes = DocumentAttributes & EntityAttributes,
> extends BaseModel<A> {
  static readonly Visibilities = Visibilities
  static readonly DefaultPermissionGroupDeleteEntities = DeleteEntities
  static readonly DefaultPermissionGroupAddMembers = AddMembers

  /** The whole content of the document has been fetched. */
  loaded = false

  /** A template is being imported, or members are being added, and the server hasn't answered. */
  importLoading = false
  membersLoading = false

  /** The document's own chat. */
  abstract getDiscussion(entityManager: EntityManager): DiscussionModel | undefined

  findUserMemberByUserId(userId: string): DocumentMember | undefined {
    return this.get('members').find((member) => member.userId === userId)
  }

  isUserMember(userId: string): DocumentMember | undefined {
    return this.findUserMemberByUserId(userId)
  }

  getUserPermission(userId: string): string | null {
    return this.findUserMemberByUserId(userId)?.permissionGroup ?? null
  }

  isUserAdmin(userId: string): boolean {
    return this.getUserPermission(userId) === 'ADMIN'
  }

  getMemberUserIds(): (string | null)[] {
    return this.get('members').map(({ userId }) => userId)
  }

  /** The owner first, then the others as they joined. */
  getSortedMemberUserIds(): (string | null)[] {
    const owner = this.get('ownerUserId') ?? null
    const others = this.get('members').filter(({ userId }) => userId !== owner)
    const time = ({ addedAt }: DocumentMember) => new Date(addedAt).getTime()
    others.sort((a, b) => time(a) - time(b))
    return [owner, ...others.map(({ userId }) => userId)]
  }

  isArchived(): boolean {
    return this.get('archived')
  }

  /** What is sent: the rights come from the server. */
  override toJSON(): Record<string, unknown> {
    const { permissions: _permissions, ...attributes } = this.attributes
    return attributes
  }

  updateProperty(entityManager: EntityManager, attribute: string, value: unknown): void {
    this.update(entityManager, new PatchBuilder().update(attribute, value), true)
  }

  updateLocal(entityManager: EntityManager, attribute: string, value: unknown): void {
    this.update(entityManager, new PatchBuilder().update(attribute, value), false)
  }

  /** After every change that the user makes in the document; each client works it out by itself. */
  updateLocalLastUpdatedValues(entityManager: EntityManager): void {
    const patches = new PatchBuilder()
      .update('lastUpdatedBy', entityManager.user?.id)
      .update('lastUpdatedAt', ServerTime.timestamp())
    this.update(entityManager, patches, false)
  }

  private update(entityManager: EntityManager, builder: PatchBuilder, sendToServer: boolean): void {
    const entity = this as unknown as BaseModel
    entityManager.updateEntity({ entity, patches: builder.getPatches(), sendToServer })
  }
}
