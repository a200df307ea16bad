import type { CommonAttributes, EntityAttributes } from '../../entities/BaseModel'
import { BaseModel } from '../../entities/BaseModel'
import type { EntityManager } from '../../entities/EntityManager'
import { type AnyPatchBuilder, PatchBuilder } from '../../entities/PatchBuilder'
import { textFromXML } from '../../text/textFromXML'
import type { AttachmentRecord, ReactionRecord } from '../attributeTypes'
import { edit, sendEdit } from '../itemEdits'
import { HtmlNotesKeys } from '../notes/HtmlNotesKeys'
import { getHtmlNotes, hasContent } from '../notes/itemNotes'
import * as votes from '../votes'
import { treeChanges } from './treeChanges'

const MAX_TEXT_LENGTH = 1000

export type CanvasItemAttributes = CommonAttributes & {
  type: string
  parentId: string | null
  listPosition: number | null
  description: string | null
  tinymceNotes: string | null
  userIdEditingTinymceNotes: string | null
  attachments: AttachmentRecord[]
  reactions?: ReactionRecord[]
}

type Follower = Parameters<BaseModel['follow']>[0]

/**
 * What items of mind maps and of whiteboards have in common. What changes an item adds its patches
 * to a builder when it is given one, and else sends them at once.
 */
export abstract class CanvasItemModel<A extends CanvasItemAttributes> extends BaseModel<A> {
  static readonly MaxTextLength = MAX_TEXT_LENGTH

  protected override write(changes: Record<string, unknown>): Record<string, unknown> | null {
    if (!('parentId' in changes)) return super.write(changes)
    treeChanges.add(this, this.getParentId())
    const before = super.write(changes)
    treeChanges.add(this, this.getParentId())
    return before
  }

  override follow(follower: Follower): void {
    treeChanges.add(this, this.getParentId())
    super.follow(follower)
  }

  override unfollow(follower: Follower): void {
    treeChanges.add(this, this.getParentId())
    super.unfollow(follower)
  }

  /** The item as the functions see it that serve every entity. */
  private get self(): BaseModel {
    return this as unknown as BaseModel
  }

  // Changes

  updateProperty(
    entityManager: EntityManager,
    key: keyof A & string,
    value: unknown,
    builder?: AnyPatchBuilder,
  ): void {
    edit(this.self, entityManager, builder, (patches) => patches.update(key as string, value))
  }

  updateLocal(entityManager: EntityManager, key: keyof A & string, value: unknown): void {
    this.updatePropertyLocal(entityManager, key, value)
  }

  /** Applies all that the builder then holds, on this device only. */
  updatePropertyLocal(
    entityManager: EntityManager,
    key: keyof A & string,
    value: unknown,
    builder = new PatchBuilder<EntityAttributes>(),
  ): void {
    sendEdit(this.self, entityManager, builder.update(key as string, value), false)
  }

  // Place among the others

  getParentId(): string | null {
    return this.get('parentId')
  }

  setParentId(entityManager: EntityManager, id: string | null, builder?: AnyPatchBuilder): void {
    this.updateProperty(entityManager, 'parentId', id, builder)
  }

  setListPosition(entityManager: EntityManager, value: number, builder?: AnyPatchBuilder): void {
    this.updateProperty(entityManager, 'listPosition', value, builder)
  }

  // Notes

  getDescription(): string | null {
    return this.get('description')
  }

  /** Its text, without the simple markup of older versions. */
  getDescriptionFromXML(): string {
    return textFromXML(this.getDescription())
  }

  hasDescription(): boolean {
    return hasContent(this.getDescription())
  }

  getHtmlNotes(): string {
    return getHtmlNotes(this.get(HtmlNotesKeys.htmlNotesKey), this.getDescriptionFromXML())
  }

  hasHtmlDescription(): boolean {
    return hasContent(this.getHtmlNotes())
  }

  getUserIdEditingHtmlNotes(): string | null {
    return this.get(HtmlNotesKeys.userIdEditingHtmlNotesKey)
  }

  // Attachments and reactions

  getReactions(): ReactionRecord[] {
    return this.get('reactions') ?? []
  }

  addReaction(entityManager: EntityManager, emoji: string): number | undefined {
    return votes.addReaction(this.self, entityManager, emoji)
  }

  // Promised to other programs. Nothing here calls what follows.

  getMaxTextLength(): number {
    return MAX_TEXT_LENGTH
  }

  setHtmlNotes(entityManager: EntityManager, html: string, builder?: AnyPatchBuilder): void {
    this.updateProperty(entityManager, HtmlNotesKeys.htmlNotesKey, html.trim(), builder)
  }

  getAttachment(id: string): AttachmentRecord | undefined {
    return this.get('attachments').find(({ _id }) => _id === id)
  }

  removeReaction(entityManager: EntityManager, emoji: string): number | undefined {
    return votes.removeReaction(this.self, entityManager, emoji)
  }
}
