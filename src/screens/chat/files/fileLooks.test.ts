import { getExtension, getTileSize } from './fileLooks'

test.each([
  ['Report.PDF', 'UPLOAD', '.pdf'],
  ['archive.tar.gz', 'UPLOAD', '.gz'],
  ['README', 'UPLOAD', '.ukn'],
  [null, 'UPLOAD', '.ukn'],
  ['Our site', 'LINK', 'link'],
  ['site.html', 'LINK', '.html'],
])('%s, a file of type %s, is shown as %s', (filename, type, text) => {
  expect(getExtension({ filename, type })).toBe(text)
})

test.each([
  ['a picture', 1, true, 390, [273, 273]],
  ['a picture on a tablet', 1, true, 1024, [320, 320]],
  ['a document', 1, false, 390, [273, 56]],
  ['one of three', 3, false, 390, [72, 72]],
])('%s has its room from the start', (_, count, isPicture, windowWidth, [width, height]) => {
  expect(getTileSize(count, isPicture, windowWidth)).toEqual({ width, height })
})
