import { Platform } from 'react-native'
import ImageCropPicker from 'react-native-image-crop-picker'
import type { FilePickers, PickerWords } from './types'

const APP = 'file:///storage/emulated/0/Android/data/app.tovra.client'
const CACHE = 'file:///data/user/0/app.tovra.client/cache'
const JPEG = `${APP}/files/Pictures/made.jpg`

/** What lies on the phone, each with its width and whether it has transparent places. */
type MockPicture = { width: number; isTransparent: boolean; isBroken?: boolean }
const mockFiles = new Map<string, MockPicture>()

jest.mock('expo-application', () => ({ applicationId: 'app.tovra.client' }))
jest.mock('expo-document-picker', () => ({}))
jest.mock('react-native-image-crop-picker', () => ({
  __esModule: true,
  default: { openPicker: jest.fn() },
}))
jest.mock('expo-file-system', () => ({
  FileMode: {},
  Paths: {
    document: { uri: 'file:///data/user/0/app.tovra.client/files/' },
    cache: 'file:///data/user/0/app.tovra.client/cache',
  },
  File: class {
    uri: string
    size = 7
    constructor(...parts: string[]) {
      this.uri = parts.join('/')
    }
    get exists() {
      return mockFiles.has(this.uri)
    }
    /** The head of a WebP: only one with transparent places has flags. */
    async bytes() {
      const isTransparent = mockFiles.get(this.uri)?.isTransparent
      const head = `RIFF....WEBPVP8${isTransparent ? 'X....\x10' : ' ....\x9d'}`
      return Uint8Array.from(head, (sign) => sign.charCodeAt(0))
    }
    /** The head of a PNG. */
    open() {
      const { width = 0 } = mockFiles.get(this.uri) ?? {}
      const head = new DataView(new ArrayBuffer(24))
      for (const place of [16, 20]) head.setUint32(place, width)
      return { readBytes: () => new Uint8Array(head.buffer), close() {} }
    }
    delete() {
      if (!mockFiles.delete(this.uri)) throw new Error('No such file')
    }
  },
}))
jest.mock('expo-image-manipulator', () => ({
  SaveFormat: { PNG: 'png', WEBP: 'webp' },
  ImageManipulator: {
    manipulate(address: string) {
      const picture = { ...mockFiles.get(address) } as MockPicture
      const context = {
        resize: (size: object) => Object.assign(picture, size) && context,
        async renderAsync() {
          if (picture.isBroken) throw new Error('Could not load the image')
          const drawn = { ...picture, height: picture.width }
          return {
            ...drawn,
            async saveAsync({ format }: { format: string }) {
              const uri = `file:///data/user/0/app.tovra.client/cache/ImageManipulator/1.${format}`
              mockFiles.set(uri, drawn)
              return { uri }
            },
            release() {},
          }
        },
        release() {},
      }
      return context
    },
  },
}))

const { filePickers } = jest.requireActual<{ filePickers: FilePickers }>('./index.ts')

beforeEach(() => void jest.spyOn(console, 'log').mockImplementation())

/** As the picker tells of a picture that it has made a JPEG of 2048 pixels from. */
const made = (filename: string) => ({
  path: JPEG,
  mime: 'image/jpeg',
  size: 5,
  width: 2048,
  height: 2048,
  filename,
})

async function pick(...photos: object[]) {
  jest.replaceProperty(Platform, 'OS', 'android')
  jest.mocked(ImageCropPicker.openPicker).mockResolvedValue(photos as never)
  return filePickers.pickPhotos({ compressImageQuality: 0.7 }, {} as PickerWords)
}

const drawn = `${CACHE}/ImageManipulator/1.png`
const copy = (name: string) => `${APP}/cache/temp/${name}`
const cloudCopy = (name: string) => `${CACHE}/react-native-image-crop-picker/${name}`

test.each([
  ['a large logo', copy('1.png'), { width: 4000, isTransparent: true }, drawn, '1.png'],
  ['a small logo', copy('1.png'), { width: 2048, isTransparent: true }, copy('1.png'), '1.png'],
  [
    'a WebP from a cloud',
    cloudCopy('a.webp'),
    { width: 2048, isTransparent: true },
    drawn,
    'a.png',
  ],
  ['a logo from a cloud', cloudCopy('a.png'), { width: 2048, isTransparent: true }, drawn, 'a.png'],
  ['a screenshot', copy('1.png'), { width: 4000, isTransparent: false }, JPEG, '1.jpeg'],
  ['a photo', copy('1.jpg'), { width: 8000, isTransparent: false, isBroken: true }, JPEG, '1.jpg'],
  ['a damaged PNG', copy('1.png'), { width: 4000, isBroken: true }, JPEG, '1.jpeg'],
  ['a PNG that is too large', copy('1.png'), { width: 10000, isTransparent: true }, JPEG, '1.jpeg'],
])(
  '%s is handed over as what shows it best, and only what others may need stays beside it',
  async (...row) => {
    const [, original, picture, path, filename] = row
    mockFiles.clear()
    mockFiles.set(JPEG, { width: 2048, isTransparent: false })
    mockFiles.set(original, picture as MockPicture)
    const [picked] = await pick(made(original.split('/').at(-1) ?? ''))
    const type = path === JPEG ? { mime: 'image/jpeg', size: 5 } : { mime: 'image/png', size: 7 }
    expect(picked).toEqual({ ...made(filename), path, ...type })
    const isFromCloud = original.startsWith(CACHE)
    expect([...mockFiles.keys()]).toEqual(isFromCloud ? [original, path] : [path])
  },
)

test('of two pictures with one name, neither takes the place of the other', async () => {
  mockFiles.set(cloudCopy('logo.png'), { width: 2048, isTransparent: true })
  const photos = [made('logo.png'), { ...made('logo.png'), path: `${APP}/files/Pictures/2.jpg` }]
  expect(await pick(...photos)).toEqual(photos)
})
