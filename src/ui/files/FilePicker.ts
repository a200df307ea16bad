import { i18n } from '../../i18n/i18n'
import type { TextKey } from '../../i18n/tables'
import { log } from '../../log'
import { convertLocalFile, FilePickerTypes } from '../../models/files/AttachmentFileUtils'
import { showAlert } from '../../platform/alerts'
import {
  filePickers,
  NO_PICTURE,
  NOT_ALLOWED,
  NOT_SHOWABLE,
  type PhotoOptions,
  type PickerWords,
} from '../../platform/filePicker'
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

const CAMERA: PhotoOptions = { cropping: true, freeStyleCropEnabled: true, forceJpg: true }
const GALLERY: PhotoOptions = { multiple: true, forceJpg: true }

/** Opens the device's pickers. */
export const FilePicker = {
  Types: FilePickerTypes,

  /** Never fails: who cancels, or is told of a problem, has picked nothing. */
  async select(source: FileSource, options: PhotoOptions = {}): Promise<PickedFile[]> {
    try {
      return await open(source, options)
    } catch (error) {
      log('FilePicker error:', error)
      showAlert({ title: describe(error) })
      return []
    }
  },
}

/** What users are told of the errors that all pickers have. */
export const PICKER_MESSAGES: Readonly<Record<string, TextKey>> = {
  [NO_PICTURE]:
    'The image could not be loaded, please check your internet connection and try again.',
  [NOT_ALLOWED]: 'The app does not have the required permissions.',
  [NOT_SHOWABLE]: 'This image can’t be shown to everybody. Please choose a JPEG or PNG image.',
}

function describe(error: unknown): string {
  if (!(error instanceof Error)) return String(error)
  const message = 'code' in error && PICKER_MESSAGES[String(error.code)]
  return message ? i18n.t(message) : error.message
}

async function open(source: FileSource, options: PhotoOptions): Promise<PickedFile[]> {
  switch (source) {
    case 'DOCUMENT':
      return filePickers.pickDocuments()
    case 'CAMERA':
      return (await filePickers.takePhoto({ ...CAMERA, ...options }, getPickerWords())).map(
        convertLocalFile,
      )
    case 'IMAGE':
      return (await filePickers.pickPhotos({ ...GALLERY, ...options }, getPickerWords())).map(
        convertLocalFile,
      )
    default:
      return []
  }
}

/** What stands on the pickers. */
export const getPickerWords = (): PickerWords => ({
  crop: i18n.t('Crop photo'),
  choose: i18n.t('Use photo'),
  cancel: i18n.t('Cancel'),
  wait: i18n.t('Preparing photos…'),
  frame: i18n.t('Part of the photo that stays'),
  corner: i18n.t('Corner'),
})
