import type { EntityManager } from '../../entities/EntityManager'
import { i18n } from '../../i18n/i18n'
import type { TextKey } from '../../i18n/tables'
import { log } from '../../log'
import { showAlert } from '../../platform/alerts'
import { createLoadError, filePickers, type PickedPhoto } from '../../platform/filePicker'
import { askForAddress } from '../files/askForAddress'
import { getPickerWords, PICKER_MESSAGES } from '../files/FilePicker'
import type { FileOwner } from '../files/fileOwner'

const SETTINGS = { cropping: true, width: 1000, height: 1000, isForEverybody: true } as const

const NO_CAMERA: TextKey = 'The camera could not be launched.'

const messages: Readonly<Record<string, TextKey>> = {
  ...PICKER_MESSAGES,
  E_FAILED_TO_SHOW_PICKER: 'The picker could not be launched.',
  E_FAILED_TO_OPEN_CAMERA: NO_CAMERA,
  E_CAMERA_IS_NOT_AVAILABLE: NO_CAMERA,
  E_CANNOT_LAUNCH_CAMERA: NO_CAMERA,
  E_ERROR_WHILE_CLEANING_FILES: 'Temporary files could not be cleaned up.',
}

interface PickOptions {
  /** Stands in the log. */
  asker?: string
  /** After an abort nobody hears of it any more. */
  signal?: AbortSignal
}

/** A cropped picture, or nothing when the user cancels or has been told what went wrong. */
async function pick(
  open: () => Promise<PickedPhoto[]>,
  { asker = 'Cover image', signal }: PickOptions = {},
): Promise<PickedPhoto | undefined> {
  try {
    const [photo] = await open()
    return photo
  } catch (error) {
    if (signal?.aborted) return undefined
    const code = String((error as { code?: unknown }).code)
    log(`${asker}: Error thrown in ImagePicker`, code)
    showAlert({
      title: i18n.t('Error'),
      message: i18n.t(messages[code] ?? 'An unknown error occurred'),
      buttons: [{ text: i18n.t('OK') }],
      dismissable: true,
    })
    return undefined
  }
}

export const pickFromGallery = (asker?: string) =>
  pick(() => filePickers.pickPhotos(SETTINGS, getPickerWords()), { asker })

export const takeWithCamera = (asker?: string) =>
  pick(() => filePickers.takePhoto(SETTINGS, getPickerWords()), { asker })

/** Cuts a cover image out of one of the owner's files. */
export const cropAttachment = (
  owner: FileOwner,
  attachmentId: string,
  entityManager: EntityManager,
  { asker, signal = new AbortController().signal }: PickOptions = {},
) =>
  pick(
    async () => {
      const address = await loadAddress(owner, attachmentId, signal, entityManager)
      return signal.aborted
        ? []
        : filePickers.cropPicture(address, SETTINGS, getPickerWords(), signal)
    },
    { asker, signal },
  )

const loadAddress = (
  owner: FileOwner,
  attachmentId: string,
  signal: AbortSignal,
  entityManager: EntityManager,
): Promise<string> =>
  new Promise((resolve, reject) => {
    signal.addEventListener('abort', () => reject(createLoadError()))
    askForAddress(
      owner,
      attachmentId,
      (address) => (address ? resolve(address) : reject(createLoadError())),
      entityManager,
    )
  })
