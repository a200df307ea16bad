import type { EntityManager } from '../../entities/EntityManager'
import type { PatchBuilder } from '../../entities/PatchBuilder'
import { textFromXML } from '../../text/textFromXML'
import type { AttachmentRecord } from '../attributeTypes'
import { getFileExt } from '../files/AttachmentFileUtils'
import * as votes from '../votes'
import type { PaperItemAttributes } from './branchAttributes'
import { AttachmentTypes } from './branchAttributes'
import {
  getPictureUrl,
  isImageAttachment,
  isPictureAligned,
  updateHideText,
} from './branchPictures'
import { validPropsString } from './branchValidators'
import { StyledItemModel } from './StyledItemModel'

/** What people put into an item of a mind map: text, notes, pictures, files, comments and votes. */
export abstract class ItemContentModel extends StyledItemModel {
  // Text

  getText(rich?: false): string
  getText(rich: boolean): unknown
  getText(rich = false): unknown {
    return rich ? this.getRichText() : this.get('text')
  }

  getRichText(): unknown {
    return this.get('richText')
  }

  setText(
    entityManager: EntityManager,
    text: string,
    builder?: PatchBuilder<PaperItemAttributes>,
  ): void {
    if (!validPropsString(this, 'text', text)) return
    this.updateProperty(entityManager, 'text', text, builder)
  }

  // Attachments

  /** Items of other clients may have null in place of a list. */
  hasAttachments(): boolean {
    return (this.get('attachments') ?? []).length > 0
  }

  /** Photos of the image search are linked, not attached, and don't count. */
  getAttachmentsCount(): number {
    return this.get('attachments').filter(({ type }) => type !== AttachmentTypes.UNSPLASH).length
  }

  isImageAttachment(attachment: AttachmentRecord, strict = false): boolean {
    return isImageAttachment(attachment, strict)
  }

  getImageAttachments(strict = false): AttachmentRecord[] {
    return this.get('attachments').filter((each) => isImageAttachment(each, strict))
  }

  // Cover image

  hasCoverImage(): boolean {
    return Object.keys(this.get('coverImage') ?? {}).length > 0
  }

  /** Whether the picture stands in the place of the text. */
  isNameHidden(): boolean {
    return this.get('coverImage')?.hideText ?? false
  }

  updateHideText(entityManager: EntityManager, hideText: boolean): void {
    updateHideText(this, entityManager, hideText)
  }

  /** Whether the picture lies within the box, beside the text. */
  isCoverImageAligned(): boolean {
    return isPictureAligned(this.get('coverImage'))
  }

  getCoverImageLargeUrl(): string | undefined {
    return getPictureUrl(this.get('coverImage')?.largeUrl)
  }

  attachmentIsCoverImage({ _id }: AttachmentRecord): boolean {
    return this.get('coverImage')?.attachmentId === _id
  }

  // Comments and reactions

  getCommentsCount(): number {
    return (this.get('comments') ?? []).length
  }

  toggleVote(entityManager: EntityManager): number | undefined {
    return votes.toggleVote(this, entityManager, this.getReactions())
  }

  // Promised to other programs. Nothing here calls what follows.

  getTextFromXML(): string {
    return textFromXML(this.getText())
  }

  /** The text as part of a file name. */
  getTextForExport(): string {
    return this.getText().toLowerCase().replace(/\s/g, '-')
  }

  setRichText(
    entityManager: EntityManager,
    richText: unknown,
    builder?: PatchBuilder<PaperItemAttributes>,
  ): void {
    this.updateProperty(entityManager, 'richText', richText, builder)
  }

  setDescription(
    entityManager: EntityManager,
    text: string,
    builder?: PatchBuilder<PaperItemAttributes>,
  ): void {
    this.updateProperty(entityManager, 'description', text.trim(), builder)
  }

  getAttachmentExt(filename: string | null): string {
    return getFileExt(filename)
  }

  isLinkAttachment({ type }: AttachmentRecord): boolean {
    return type === AttachmentTypes.LINK
  }

  getLinkAttachments(): AttachmentRecord[] {
    return this.get('attachments').filter((each) => this.isLinkAttachment(each))
  }

  hasCoverImageLarge(): boolean {
    return this.getCoverImageLargeUrl() !== undefined
  }

  hasCoverImageSmall(): boolean {
    return this.getCoverImageSmallUrl() !== undefined
  }

  getCoverImageSmallUrl(): string | undefined {
    return getPictureUrl(this.get('coverImage')?.smallUrl)
  }
}
