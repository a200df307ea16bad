import { Platform } from 'react-native'
import ImageCropPicker from 'react-native-image-crop-picker'
import type { FilePickers, PickerWords } from './types'

jest.mock('expo-document-picker', () => ({}))
jest.mock('expo-file-system', () => ({}))
jest.mock('react-native-image-crop-picker', () => ({
  __esModule: true,
  default: { openCamera: jest.fn(), openCropper: jest.fn() },
}))

const { filePickers } = jest.requireActual<{ filePickers: FilePickers }>('./index.ts')

const words = { crop: 'Crop' } as PickerWords

test('on an iPhone, a photo is cropped at its own size, or not taken at all', async () => {
  jest.replaceProperty(Platform, 'OS', 'ios')
  const { openCamera, openCropper } = jest.mocked(ImageCropPicker)
  openCamera.mockResolvedValue({ path: '/tmp/1.jpg', width: 4000, height: 3000 } as never)
  openCropper.mockResolvedValueOnce({ path: '/tmp/2.jpg', filename: 'Earlier.jpg' } as never)
  openCropper.mockRejectedValueOnce({ code: 'E_PICKER_CANCELLED' })
  const take = () => filePickers.takePhoto({ cropping: true, freeStyleCropEnabled: true }, words)
  expect(await take()).toEqual([{ path: '/tmp/2.jpg' }])
  expect(openCamera.mock.calls[0]?.[0]).toMatchObject({ cropping: false })
  expect(openCropper.mock.calls[0]?.[0]).toMatchObject({
    path: '/tmp/1.jpg',
    width: 4000,
    height: 3000,
    freeStyleCropEnabled: true,
  })
  expect(await take()).toEqual([])
})
