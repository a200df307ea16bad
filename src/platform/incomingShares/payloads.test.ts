import { getCommonType, isForeign, isText } from './payloads'

const APP = 'app.tovra.client'

test.each([
  ['content://com.android.providers.media.documents/document/7', true],
  ['content://app.tovra.client.FileSystemFileProvider/cache/a.txt', false],
  ['content://0@app.tovra.client.FileSystemFileProvider/cache/a.txt', false],
  ['content://app%2Etovra%2Eclient.FileSystemFileProvider/a.txt', false],
  ['content://%E0%A4%A/a', false],
  ['file:///data/data/app.tovra.client/files/a.txt', false],
])('%s belongs to another app: %s', (address, expected) => {
  expect(isForeign(address, APP)).toBe(expected)
})

test('a file of text is a file', () => {
  const csv = { shareType: 'text', mimeType: 'text/csv', value: 'content://docs/1' }
  expect([isText(csv), isText({ ...csv, value: 'Milk, eggs' })]).toEqual([false, true])
})

test('a share has the type that its files have in common', () => {
  expect(getCommonType(['image/png', 'image/png'])).toBe('image/png')
  expect(getCommonType(['image/png', 'image/jpeg'])).toBe('image/*')
  expect(getCommonType(['image/png', 'application/pdf'])).toBe('*/*')
})
