import { newId } from '../../platform/random'
import type { AttachmentRecord } from '../attributeTypes'
import { enumeration } from '../enumeration'

/** Where users pick files from. Photos of the image search are linked, not uploaded. */
export const FilePickerTypes = enumeration('IMAGE', 'DOCUMENT', 'CAMERA', 'UNSPLASH')

/** The largest file that may be uploaded. */
const FILE_BYTE_LIMIT = 21 * 1024 * 1024

const IMAGE_ENDING = /[./](?:gif|jpe?g|png)$/i

const PICTURE_EXTENSIONS = new Set(['bmp', 'gif', 'jpeg', 'jpg', 'png'])

/** Signs that nobody sees, and that turn or move what stands around them: "exe.txt" may end in "exe". */
const TURNING_SIGNS = /[\u061c\u200e\u200f\u202a-\u202e\u2066-\u2069]/g

/** The name of a file as people read it. */
export const getShownFileName = (filename?: string | null): string =>
  (filename ?? '').replace(TURNING_SIGNS, '')

/** What follows the last dot of a file name, or "ukn" when there is none. */
export const getFileExt = (filename?: string | null): string =>
  filename?.includes('.') ? filename.slice(filename.lastIndexOf('.') + 1) : 'ukn'

/** Whether an attachment with this name is shown as a picture. */
export const isPictureName = (filename: string | null): boolean =>
  PICTURE_EXTENSIONS.has(getFileExt(filename).toLowerCase())

/** A name for a photo that came without one. */
export function generateName(contentType = ''): string {
  return `${newId()}.${contentType.slice(contentType.lastIndexOf('/') + 1)}`
}

/** Phones hand their own picture format over as JPEG, but keep its ending in the name. */
export const normalizeName = (filename = ''): string => filename.replace(/\.heic$/i, '.jpeg')

/** What the gallery and the camera give. */
export type PickedFile = {
  path: string
  mime: string
  name?: string | null
  filename?: string | null
}

type UploadableFile = { uri: string; type: string; name: string }

/** Adds what the upload queue reads. */
export function convertLocalFile<File extends PickedFile>(file: File): File & UploadableFile {
  const { path: uri, mime: type } = file
  const name = file.name || file.filename || generateName(type)
  // A browser that can't read the phones' format hands such a photo over as it is.
  return { ...file, uri, type, name: type === 'image/jpeg' ? normalizeName(name) : name }
}

type UnsplashPhoto = {
  alt_description: string | null
  urls: { regular: string; thumb: string }
}

export const convertUnsplashToAttachment = (
  photo: UnsplashPhoto,
  extra: Partial<AttachmentRecord>,
): AttachmentRecord => ({
  _id: newId(),
  type: FilePickerTypes.UNSPLASH,
  filename: photo.alt_description ?? '',
  filesize: 0,
  url: photo.urls.regular,
  thumbnailUrl: photo.urls.thumb,
  ...extra,
})

export const AttachmentFileUtils = {
  FILE_BYTE_LIMIT,
  getFileExt,

  isFilesizeTooBig: (bytes: number): boolean => bytes > FILE_BYTE_LIMIT,

  isFileImage: (file: { name?: string | null } | null | undefined): boolean =>
    IMAGE_ENDING.test(file?.name ?? ''),

  getFileContentType: (file: { type?: string | null }): string =>
    file.type || 'application/octet-stream',
}
