import { FilePickerTypes } from '../../models/AttachmentFileUtils'
import type { UploadFile } from '../upload/types'

export type FileSource = keyof typeof FilePickerTypes

/** What the upload queue takes. Pictures have a size in pixels too. */
export interface PickedFile extends UploadFile {
  uri: string
  type: string
  name: string
  width?: number
  height?: number
}

export interface ImageOptions {
  multiple?: boolean
  /** From 0 to 1. */
  compressImageQuality?: number
  compressImageMaxWidth?: number
  compressImageMaxHeight?: number
}

/** Opens the device's pickers. */
export const FilePicker = {
  Types: FilePickerTypes,

  /** Never fails: who cancels, or is told of a problem, has picked nothing. */
  async select(_source: FileSource, _options?: ImageOptions): Promise<PickedFile[]> {
    return []
  },
}
