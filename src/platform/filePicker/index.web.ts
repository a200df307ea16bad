import {
  createLoadError,
  type FilePickers,
  type PhotoOptions,
  type PickedPhoto,
  type PickerWords,
} from './types'
import { chooseFiles } from './web/chooseFiles'
import { convertPhoto } from './web/convertPhoto'
import { cropPhoto } from './web/cropPhoto'
import { openPhoto } from './web/openPhoto'

export * from './types'

async function cropFile(
  file: File,
  options: PhotoOptions,
  words: PickerWords,
): Promise<PickedPhoto[]> {
  const photo = await openPhoto(file)
  if (!photo) return [await convertPhoto(file, photo, options)]
  const part = await cropPhoto(photo, options, words)
  if (part) return [await convertPhoto(file, photo, options, part)]
  URL.revokeObjectURL(photo.src)
  return []
}

async function download(address: string, signal: AbortSignal): Promise<File> {
  try {
    const answer = await fetch(address, { signal })
    if (!answer.ok) throw new Error(answer.statusText)
    const picture = await answer.blob()
    const name = decodeURIComponent(new URL(address).pathname.split('/').pop() ?? '')
    return new File([picture], name, { type: picture.type })
  } catch (cause) {
    throw createLoadError(cause)
  }
}

export const filePickers: FilePickers = {
  async pickDocuments() {
    const files = await chooseFiles({ multiple: true })
    return files.map((file) => ({
      uri: URL.createObjectURL(file),
      type: file.type || 'application/octet-stream',
      name: file.name,
      size: file.size,
    }))
  },

  /** Where a device has no camera that the browser could open, it asks for a picture instead. */
  async takePhoto(options, words) {
    const [file] = await chooseFiles({ accept: 'image/*', capture: 'environment' })
    if (!file) return []
    if (options.cropping) return cropFile(file, options, words)
    return [await convertPhoto(file, await openPhoto(file), options)]
  },

  async pickPhotos(options, words) {
    const photos: PickedPhoto[] = []
    // One after the other: unpacked, each takes a hundred times its size.
    for (const file of await chooseFiles({ accept: 'image/*', multiple: options.multiple })) {
      if (options.cropping) photos.push(...(await cropFile(file, options, words)))
      else photos.push(await convertPhoto(file, await openPhoto(file), options))
    }
    return photos
  },

  cropPicture: async (address, options, words, signal) =>
    cropFile(await download(address, signal), options, words),
}
