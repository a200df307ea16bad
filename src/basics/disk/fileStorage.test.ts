import { createMemoryFiles, useFiles as insertDisk } from '../../platform/files/index.node'
import { FileStorage } from './fileStorage'

test('a callback that throws is logged and not called again', async () => {
  const errors = jest.spyOn(console, 'error').mockReturnValue()
  insertDisk(createMemoryFiles())
  const fault = new Error('a caller fails')
  const callback = jest.fn(() => {
    throw fault
  })
  FileStorage.writeFile('a', 'text', 'utf8', callback)
  FileStorage.unlink('missing', callback)
  const contents = await new Promise((done) => {
    FileStorage.readFile('a', (_, text) => done(text))
  })
  expect(contents).toBe('text')
  expect(callback.mock.calls).toEqual([
    [undefined],
    [new Error('No such file: /documents/db/missing')],
  ])
  expect(errors.mock.calls).toEqual([
    ['FileStorage.writeFile: Error thrown in callback', fault],
    ['FileStorage.unlink: Error thrown in callback', fault],
  ])
})
