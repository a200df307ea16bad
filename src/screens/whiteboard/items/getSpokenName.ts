import type { Translate } from '../../../i18n/lookup'
import { getShownFileName } from '../../../models/AttachmentFileUtils'
import type { CanvasNode } from '../../../models/whiteboards/createLayout'
import type { ProjectBoardItemModel } from '../../../models/whiteboards/ProjectBoardItemModel'
import { findKindName } from '../../../models/whiteboards/whiteboardItemKinds'
import { cutLine } from '../../../text/lengths'
import { readLink } from './readLink'

/** What a picture, a file or a link is called. Drawn shapes have a file too, whose name says nothing. */
function getTitle(item: ProjectBoardItemModel): string {
  const type = item.getType()
  if (type === 'link') {
    const { title, url } = readLink(item)
    return title || url
  }
  return type === 'attachment' || type === 'image'
    ? getShownFileName(item.getCover()?.filename)
    : ''
}

/** What screen readers call an item. */
export const getSpokenName = (item: ProjectBoardItemModel, t: Translate): string | undefined =>
  cutLine(item.getShownText() || item.getName() || getTitle(item)) || findKindName(item, t)

/** What stands in a list or a collection. Readers don't look into it, so it belongs to the name. */
export const getSpokenLines = (held: readonly CanvasNode[], t: Translate): string =>
  cutLine(
    held.map(({ model }, index) => `\n${index + 1}. ${getSpokenName(model, t) ?? ''}`).join(''),
  )
