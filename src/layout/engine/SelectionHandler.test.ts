import { EventBus } from '../../basics/eventBus'
import { startEngine } from '../testing/startEngine'
import type { SelectionChange } from './SelectionHandler'

const items = {
  idea: { type: 'mainidea', createdBy: 'me' },
  a: { parentId: 'idea', createdBy: 'me' },
  b: { parentId: 'a', createdBy: 'me' },
  foreign: { parentId: 'idea', createdBy: 'you' },
  category: { type: 'category', createdBy: 'me' },
} as const

async function start(paper?: object) {
  const { client, engine } = await startEngine(items, paper)
  const { selectionHandler: handler } = engine
  const heard: unknown[] = []
  const describe = (list: SelectionChange['new']) => list.map(({ id }) => id).join('+')
  handler.on('selectionChanged', ({ new: selected, old }: SelectionChange, options?: object) => {
    heard.push([describe(old), describe(selected), options])
  })
  const takeHeard = () => heard.splice(0)
  return { client, handler, takeHeard, get: (id: string) => client.get(id) }
}

const multi = { multi: true }

const defaults = { centre: false, pan: true, animated: true, showEditorOverSidebar: false }

test('real changes are told, with how to scroll', async () => {
  const { handler, takeHeard, get } = await start()
  const toggled = jest.fn()
  EventBus.on('keyhandler:toggle', toggled)
  handler.selectModel(get('a'))
  handler.selectModel(get('a'))
  expect([takeHeard(), toggled.mock.calls.length]).toEqual([[['', 'a', defaults]], 2])
  handler.selectModel(get('b'), { ...multi, centre: false, pan: false, animated: false })
  handler.selectModel(get('a'), multi)
  handler.deselectModel(get('a'))
  handler.deselectModel(get('b'), { animated: false })
  expect(takeHeard()).toEqual([
    ['a', 'a+b', { centre: false, pan: false, animated: false }],
    ['a+b', 'b', {}],
    ['b', '', { animated: false }],
  ])
  expect([handler.deselectAllModels(), takeHeard()]).toEqual([[], []])
  EventBus.off('keyhandler:toggle', toggled)
})

test('what was selected before can be restored', async () => {
  const { handler, takeHeard, get } = await start()
  handler.restorePreviousSelection()
  handler.selectModel(get('a'))
  expect(handler.deselectAllModels(false)).toEqual([get('a')])
  expect(takeHeard()).toHaveLength(1)
  handler.restorePreviousSelection()
  expect([handler.getSelectedModel(), takeHeard()]).toEqual([
    get('a'),
    [['', 'a', { centre: false, pan: false, animated: true }]],
  ])
})

test('categories are only selected alone; what was cut never is', async () => {
  const { handler, get } = await start()
  handler.selectModel(get('category'), multi)
  expect(handler.isTypeInSelection('category')).toBe(true)
  handler.selectModel(get('a'), multi)
  expect(handler.getSelectionModels()).toEqual([get('a')])
  get('b').cut = true
  handler.selectModel(get('b'))
  expect(handler.getSelectionModels()).toEqual([get('a')])
})

test('while ideas are captured, only own items are selected', async () => {
  const { handler, get } = await start({ captureMode: true })
  handler.selectModel(get('foreign'))
  expect(handler.getSelectedCount()).toBe(0)
  handler.selectModel(get('idea'), multi)
  handler.selectModel(get('foreign'), multi)
  expect([handler.getSelectedCount(), handler.isMainideaInSelection()]).toEqual([1, true])
})

test('when the only selected item is deleted, the one before it takes its place', async () => {
  const { client, handler, takeHeard, get } = await start()
  const [a, b] = [get('a'), get('b')]
  for (const item of [a, b, b]) handler.addModel(item)
  expect(handler.getModelCount()).toBe(2)
  a.trigger('requestSelection', a)
  handler.selectModel(b)
  takeHeard()
  b.updateProperty(client.entityManager, 'deleted', true)
  expect([handler.getSelectionModels(), handler.getModelCount()]).toEqual([[a], 1])
  expect(takeHeard()).toEqual([
    ['b', '', undefined],
    ['', 'a', defaults],
  ])
  a.trigger('requestDeselection', a, { animated: false })
  handler.cleanup()
  a.trigger('requestSelection', a)
  expect(handler.getSelectedCount()).toBe(0)
  await client.written()
})
