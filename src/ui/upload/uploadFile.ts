import { newId } from '../../platform/random'
import type { UploadFile } from './types'

export const getFileContentType = ({ type, mime }: UploadFile): string =>
  type || mime || 'application/octet-stream'

/** A nameless file gets another name at each call. */
export const getFileName = ({ name, filename }: UploadFile): string => name || filename || newId()

export const getFileUri = ({ uri, path }: UploadFile): string | undefined => uri || path
