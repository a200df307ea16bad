import { alerts } from '../../platform/alerts/index.node'
import {
  createLoadError,
  NOT_ALLOWED,
  nextPicks,
  openedPickers,
} from '../../platform/filePicker/index.node'
import { FilePicker } from './FilePicker'

beforeEach(() => {
  for (const list of [alerts, nextPicks, openedPickers]) list.length = 0
})

const photo = { path: '/tmp/1.jpg', mime: 'image/jpeg', size: 5, width: 30, height: 20 }

test('documents stay as they are; photos get what the upload queue reads, and a name', async () => {
  const document = { uri: 'content://a', type: 'text/plain', name: '../../x.HEIC', size: 1 }
  nextPicks.push([document], [{ ...photo, filename: 'Beach.1.HEIC' }, photo])
  expect(await FilePicker.select('DOCUMENT', { multiple: false })).toEqual([document])
  const added = { uri: photo.path, type: photo.mime }
  expect(await FilePicker.select('IMAGE')).toEqual([
    { ...photo, ...added, filename: 'Beach.1.HEIC', name: 'Beach.1.jpeg' },
    { ...photo, ...added, name: expect.stringMatching(/^[\da-f-]{36}\.jpeg$/) },
  ])
})

test('each picker opens with its own settings, which the caller may change', async () => {
  await FilePicker.select('DOCUMENT', { multiple: false })
  const small = { compressImageQuality: 0.7 }
  await FilePicker.select('CAMERA', small)
  await FilePicker.select('IMAGE', { ...small, multiple: false })
  expect(await FilePicker.select('UNSPLASH')).toEqual([])
  expect(openedPickers).toEqual([
    ['pickDocuments'],
    ['takePhoto', { cropping: true, freeStyleCropEnabled: true, forceJpg: true, ...small }],
    ['pickPhotos', { multiple: false, forceJpg: true, ...small }],
  ])
})

test('who cancels hears nothing; any other failure is told, and picks nothing', async () => {
  expect(await FilePicker.select('CAMERA')).toEqual([])
  expect(alerts).toEqual([])
  const refused = Object.assign(new Error('User did not grant it.'), { code: NOT_ALLOWED })
  nextPicks.push(new Error('Cannot launch camera'), refused, createLoadError())
  expect(await FilePicker.select('CAMERA')).toEqual([])
  expect(await FilePicker.select('CAMERA')).toEqual([])
  expect(await FilePicker.select('IMAGE')).toEqual([])
  expect(alerts).toEqual([
    { title: 'Cannot launch camera' },
    { title: 'The app does not have the required permissions.' },
    { title: expect.stringContaining('check your internet connection') },
  ])
})
