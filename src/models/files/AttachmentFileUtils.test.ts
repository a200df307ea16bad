import {
  AttachmentFileUtils,
  convertLocalFile,
  convertUnsplashToAttachment,
  getFileExt,
} from './AttachmentFileUtils'

const UUID = '[0-9a-f]{8}(-[0-9a-f]{4}){3}-[0-9a-f]{12}'

test('the extension of a file name is what follows its last dot', () => {
  expect(['a.tar.gz', 'a.', 'a', null, undefined].map((name) => getFileExt(name))).toEqual([
    'gz',
    '',
    'ukn',
    'ukn',
    'ukn',
  ])
})

test.each([
  [{ name: 'IMG_1.HEIC', filename: 'other.png' }, /^IMG_1\.jpeg$/],
  [{ name: 'a.heic.png' }, /^a\.heic\.png$/],
  [{ filename: 'theic' }, /^theic$/],
  [{ name: null }, new RegExp(`^${UUID}\\.jpeg$`)],
])('a picked photo %j gets a name', (names, name) => {
  const file = convertLocalFile({ path: 'file:///photo', mime: 'image/jpeg', size: 5, ...names })
  expect(file).toMatchObject({ uri: 'file:///photo', type: 'image/jpeg', size: 5 })
  expect(file.name).toMatch(name)
})

test('a photo that stayed in the format of phones keeps its ending', () => {
  const photo = { path: 'blob:1', mime: 'image/heic', filename: 'IMG_1.HEIC' }
  expect(convertLocalFile(photo).name).toBe('IMG_1.HEIC')
})

test('a photo of the image search is linked, and what the caller knows better counts', () => {
  const photo = { alt_description: null, urls: { regular: 'large', thumb: 'small' } }
  expect(convertUnsplashToAttachment(photo, { type: 'LINK', addedBy: 'me' })).toEqual({
    _id: expect.stringMatching(UUID),
    type: 'LINK',
    filename: '',
    filesize: 0,
    url: 'large',
    thumbnailUrl: 'small',
    addedBy: 'me',
  })
})

test('files are judged by size and name', () => {
  const { isFilesizeTooBig, isFileImage, getFileContentType } = AttachmentFileUtils
  expect([22020096, 22020097].map(isFilesizeTooBig)).toEqual([false, true])
  const names = ['a.PNG', 'image/jpeg', 'a.png.txt', 'png', undefined]
  expect(names.map((name) => isFileImage({ name }))).toEqual([true, true, false, false, false])
  expect(isFileImage(undefined)).toBe(false)
  expect(getFileContentType({})).toBe('application/octet-stream')
})
