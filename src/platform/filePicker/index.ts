import { getDocumentAsync } from 'expo-document-picker'
import { File } from 'expo-file-system'
import ImageCropPicker, { type Image, type Options } from 'react-native-image-crop-picker'
import type { FilePickers, PhotoOptions, PickerWords } from './types'

export * from './types'

const CANCELLED = 'E_PICKER_CANCELLED'

/** Left alone, both systems stop at five. Android's picker refuses to open for more than this. */
const MOST_PHOTOS = 100

const toSettings = (options: PhotoOptions, words: PickerWords): Options => ({
  ...options,
  mediaType: 'photo',
  maxFiles: MOST_PHOTOS,
  cropperToolbarTitle: words.crop,
  cropperChooseText: words.choose,
  cropperCancelText: words.cancel,
  loadingLabelText: words.wait,
})

async function unlessCancelled(pick: Promise<Image | Image[]>): Promise<Image[]> {
  try {
    return [await pick].flat()
  } catch (error) {
    if ((error as { code?: unknown }).code === CANCELLED) return []
    throw error
  }
}

export const filePickers: FilePickers = {
  async pickDocuments() {
    const { assets } = await getDocumentAsync({ multiple: true })
    return (assets ?? []).map(({ mimeType, size, ...document }) => ({
      ...document,
      type: mimeType ?? 'application/octet-stream',
      // Some of the places that Android picks from don't tell it.
      size: size ?? new File(document.uri).size,
    }))
  },

  takePhoto: (options, words) =>
    unlessCancelled(ImageCropPicker.openCamera(toSettings(options, words)) as Promise<Image>),

  pickPhotos: (options, words) =>
    unlessCancelled(
      ImageCropPicker.openPicker(toSettings(options, words)) as Promise<Image | Image[]>,
    ),

  cropPicture: (path, options, words) =>
    unlessCancelled(
      ImageCropPicker.openCropper({ ...toSettings(options, words), mediaType: 'photo', path }),
    ),
}
