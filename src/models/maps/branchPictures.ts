import { Analytics } from '../../entities/Analytics'
import type { EntityManager } from '../../entities/EntityManager'
import { maybeConvertEmojiSVGImageToPNG } from '../../text/maybeConvertEmojiSVGImageToPNG'
import type { AttachmentRecord } from '../attributeTypes'
import { isPictureName } from '../files/AttachmentFileUtils'
import { AttachmentTypes, type PaperItemCoverImage } from './branchAttributes'
import type { ItemContentModel } from './ItemContentModel'

const ALIGNMENTS = new Set<PaperItemCoverImage['imageAlign']>(['left', 'right', 'top', 'bottom'])

/** A photo of the image search is a picture whatever its name; with `strict` only names count. */
export function isImageAttachment({ type, filename }: AttachmentRecord, strict: boolean): boolean {
  if (!strict && type === AttachmentTypes.UNSPLASH) return true
  return isPictureName(filename)
}

export const isPictureAligned = (coverImage: PaperItemCoverImage | null): boolean =>
  ALIGNMENTS.has(coverImage?.imageAlign)

/** The address of a picture that can be shown. */
export const getPictureUrl = (url: string | null | undefined): string | undefined =>
  typeof url === 'string' ? maybeConvertEmojiSVGImageToPNG(url) : undefined

/** Shows the picture without the text, or both, and leaves its place and size as they are. */
export function updateHideText(
  item: ItemContentModel,
  entityManager: EntityManager,
  hideText: boolean,
): void {
  if (!item.hasCoverImage()) return
  item.updateProperty(entityManager, 'coverImage', { ...item.get('coverImage'), hideText })
  const paper = entityManager.getCollection('PAPER').get(item.get('paperId'))
  const action = hideText ? 'Hide Name' : 'Show Name'
  if (paper?.isTypeTemplate()) Analytics.trackEvent('Templates', `Task - ${action}`)
  else Analytics.trackEvent('Task', action)
  paper?.updateLocalLastUpdatedValues(entityManager)
}
