import { PaperActions as SyncCore } from '../../basics/paperActions'
import { MapClient } from '../../models/testing/MapClient'
import { PaperActions } from './PaperActions'

const paperId = 'map'

async function start() {
  const client = await MapClient.start({ idea: { type: 'mainidea' } })
  await client.written()
  const { entityManager } = client
  const actions = new PaperActions({ entityManager, paperId })
  const heard: unknown[] = []
  const listen = (name: string) =>
    actions.eventEmitter.addListener(name, (value: unknown) => heard.push([name, value]))
  return { entityManager, actions, heard, listen }
}

afterEach(PaperActions.reset)

test('the screens of one map share everything, until the sync core forgets it', async () => {
  const { entityManager, actions } = await start()
  const same = new PaperActions({ entityManager, paperId })
  const other = new PaperActions({ entityManager, paperId: 'other' })
  const engine = actions.getLayoutManager()
  expect([engine === null, other.getLayoutManager()]).toEqual([false, null])
  expect(same.getLayoutManager()).toBe(engine)
  actions.copyToClipboard('idea')
  expect([same.getClipboard(), other.getClipboard()]).toEqual([
    { type: 'copy', paperItemId: 'idea' },
    null,
  ])
  SyncCore.reset()
  const later = new PaperActions({ entityManager, paperId })
  expect(later.getLayoutManager()).not.toBe(engine)
  expect(later.selectionHandler).not.toBe(actions.selectionHandler)
  expect([later.getClipboard(), later.getState('multiSelectEnabled')]).toEqual([null, undefined])
})

test('the emitter tells what changes', async () => {
  const { actions, heard, listen } = await start()
  for (const name of ['state:change:multiSelectEnabled', 'selection:change', 'clipboard:clear']) {
    listen(name)
  }
  actions.toggleMultiSelect()
  actions.toggleMultiSelect()
  actions.toggleItemSelected('a')
  actions.toggleItemSelected('b')
  actions.toggleItemSelected('a')
  actions.clearSelection()
  actions.clearClipboard()
  expect(heard).toEqual([
    ['state:change:multiSelectEnabled', true],
    ['state:change:multiSelectEnabled', false],
    ['selection:change', ['a']],
    ['selection:change', ['a', 'b']],
    ['selection:change', ['b']],
    ['selection:change', []],
    ['state:change:multiSelectEnabled', false],
    ['clipboard:clear', undefined],
  ])
})

test('an engine that is given up no longer follows the selection', async () => {
  const { entityManager, actions } = await start()
  const idea = entityManager.getCollection('PAPER_ITEM').get('idea')
  const engine = actions.getLayoutManager()
  actions.removeLayoutManager()
  if (idea) actions.selectionHandler.selectModel(idea)
  expect(engine?.selection).toBeNull()
  expect(actions.getLayoutManager()).not.toBe(engine)
})
