import type { AttachmentRecord } from '../../../models/attributeTypes'
import {
  getFileExt,
  getShownFileName,
  isPictureName,
} from '../../../models/files/AttachmentFileUtils'
import type { FileBadge } from '../../../ui/files/TaskAttachmentThumbnail'

type File = Pick<AttachmentRecord, 'filename' | 'type'>

export function getExtension({ filename, type }: File): string {
  if (type === 'LINK' && !filename?.includes('.')) return 'link'
  return `.${getFileExt(getShownFileName(filename)).toLowerCase()}`
}

export const getBadge = (file: File): FileBadge => ({ text: getExtension(file), color: '#FFA700' })

/** Whether a small picture of the file can be expected. The service may have one of any other, too. */
export const isPictured = ({
  filename,
  thumbnailUrl,
}: Pick<AttachmentRecord, 'filename' | 'thumbnailUrl'>): boolean =>
  Boolean(thumbnailUrl) || isPictureName(filename)

/** The side of each of several files. */
const SMALL = 72

/** A file whose name stands beside its kind. */
const NAMED_HEIGHT = 56

/** More room shows more of a thread, not larger pictures. */
const MAX_WIDTH = 320

export interface TileSize {
  width: number
  height: number
}

/** The room that each file of a message takes. An expected picture has its own from the start: nothing moves. */
export function getTileSize(fileCount: number, isPicture: boolean, windowWidth: number): TileSize {
  if (fileCount !== 1) return { width: SMALL, height: SMALL }
  const width = Math.min(Math.round(windowWidth * 0.7), MAX_WIDTH)
  return { width, height: isPicture ? width : NAMED_HEIGHT }
}
