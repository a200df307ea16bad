import { createMemoryFiles, useFiles as insertDisk } from '../../platform/files/index.node'
import { forgetDraftsOf, keepDraft, listDrafts, readDraft } from './drafts'
import { Store } from './store'

const setUp = () => new Promise((done) => Store.setup(done))
const clear = () => new Promise((done) => Store.clear(done))

test('an unsent text outlives the app and a forced sign-out, and its writer takes it along', async () => {
  const log = jest.spyOn(console, 'log').mockReturnValue()
  const disk = createMemoryFiles()
  insertDisk(disk)
  await setUp()
  keepDraft('ann', 'notes:a', { text: 'half a sentence' })
  keepDraft('ann', 'comment:a', { text: 'sent' })
  keepDraft('ann', 'comment:a', null)
  keepDraft('bo', 'notes:a', { text: 'of Bo' })
  expect(JSON.stringify(log.mock.calls)).not.toContain('half')
  await clear()
  const files = disk.restart()
  insertDisk(files)
  await setUp()
  expect([listDrafts('ann'), readDraft('ann', 'notes:a')]).toEqual([
    ['notes:a'],
    { text: 'half a sentence' },
  ])
  forgetDraftsOf('ann')
  expect([listDrafts('ann'), listDrafts('bo')]).toEqual([[], ['notes:a']])
  // Nor does whoever is next on the device find it in the file.
  await new Promise<void>((done) => Store.whenWritten(done))
  expect(await files.readText('/documents/db/STORE.db')).not.toContain('half')
})
