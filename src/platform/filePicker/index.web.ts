import type { FilePickers, PickedPhoto } from './types'
import { chooseFiles } from './web/chooseFiles'
import { convertPhoto } from './web/convertPhoto'
import { cropPhoto } from './web/cropPhoto'
import { openPhoto } from './web/openPhoto'

export type * from './types'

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
    const photo = await openPhoto(file)
    if (!photo || !options.cropping) return [await convertPhoto(file, photo, options)]
    const part = await cropPhoto(photo, words)
    return part ? [await convertPhoto(file, photo, options, part)] : []
  },

  async pickPhotos(options) {
    const photos: PickedPhoto[] = []
    // One after the other: unpacked, each takes a hundred times its size.
    for (const file of await chooseFiles({ accept: 'image/*', multiple: options.multiple })) {
      photos.push(await convertPhoto(file, await openPhoto(file), options))
    }
    return photos
  },
}
