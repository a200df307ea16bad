import type { Translate } from '../../../i18n/lookup'
import { getShownFileName } from '../../../models/files/AttachmentFileUtils'
import type { CanvasNode } from '../../../models/whiteboards/createLayout'
import type { ProjectBoardItemModel } from '../../../models/whiteboards/ProjectBoardItemModel'
import type { ProjectBoardItemType } from '../../../models/whiteboards/whiteboardItemAttributes'
import { findKindName, findOfType, onlySeen } from '../../../models/whiteboards/whiteboardItemKinds'
import { cutLine } from '../../../text/lengths'
import { readLink } from './readLink'

type Read = (item: ProjectBoardItemModel) => string

const readFileName: Read = (item) => getShownFileName(item.getCover()?.filename)

const readPageName: Read = (item) => {
  const { title, url } = readLink(item)
  return title || url
}

/** What a kind shows beside its text and its name. Drawings have a file too, whose name says nothing. */
const titles: Readonly<Record<ProjectBoardItemType, Read | null>> = {
  image: readFileName,
  attachment: readFileName,
  link: readPageName,
  note: null,
  text: null,
  list: null,
  section: null,
  flowchart: null,
  project: null,
  paper: null,
  project_board: null,
  ...onlySeen,
}

const findTitle: Read = (item) => findOfType(titles, item.getType())?.(item) ?? ''

/** What screen readers call an item. */
export const getSpokenName = (item: ProjectBoardItemModel, t: Translate): string | undefined =>
  cutLine(item.getShownText() || item.getName() || findTitle(item)) || findKindName(item, t)

/** What stands in a list or a collection. Readers don't look into it, so it belongs to the name. */
export const getSpokenLines = (held: readonly CanvasNode[], t: Translate): string =>
  cutLine(
    held.map(({ model }, index) => `\n${index + 1}. ${getSpokenName(model, t) ?? ''}`).join(''),
  )
