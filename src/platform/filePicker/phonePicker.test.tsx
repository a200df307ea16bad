import { Platform } from 'react-native'
import ImageCropPicker from 'react-native-image-crop-picker'
import {
  createLoadError,
  type FilePickers,
  NO_PICTURE,
  NOT_SHOWABLE,
  type PickerWords,
} from './types'

jest.mock('expo-document-picker', () => ({}))
jest.mock('expo-file-system', () => ({}))
jest.mock('expo-image-manipulator', () => ({}))
jest.mock('react-native-image-crop-picker', () => ({
  __esModule: true,
  default: { openCamera: jest.fn(), openCropper: jest.fn(), openPicker: jest.fn() },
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

test('the name of a photo is a part of its address, whatever it holds', async () => {
  const photo = { path: 'file:///cache/100% #1.jpg', filename: '100% #1.jpg' }
  jest.mocked(ImageCropPicker.openPicker).mockResolvedValue(photo as never)
  const [picked] = await filePickers.pickPhotos({}, words)
  expect(picked).toEqual({ ...photo, path: 'file:///cache/100%25 %231.jpg' })
})

test('one photo that an iPhone could not get from iCloud is told as a failure', async () => {
  const photos = [{ path: '/tmp/1.jpg' }, { path: null }]
  jest.mocked(ImageCropPicker.openPicker).mockResolvedValue(photos as never)
  const pick = filePickers.pickPhotos({ multiple: true }, words)
  await expect(pick).rejects.toMatchObject({ code: 'E_NO_IMAGE_DATA_FOUND' })
})

test('what the phone can’t read is refused as a picture that nobody could see', async () => {
  const { openPicker } = jest.mocked(ImageCropPicker)
  const unreadable = Object.assign(new Error('Invalid image selected'), { code: NO_PICTURE })
  openPicker.mockRejectedValueOnce(unreadable)
  await expect(filePickers.pickPhotos({}, words)).rejects.toMatchObject({ code: NOT_SHOWABLE })
  openPicker.mockRejectedValueOnce(createLoadError())
  await expect(filePickers.pickPhotos({}, words)).rejects.toMatchObject({ code: NO_PICTURE })
})
