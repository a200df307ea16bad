import { startEngine } from '../testing/startEngine'

const nextTurn = () => new Promise<void>((resolve) => setImmediate(resolve))

async function start() {
  const { client, engine, view } = await startEngine({
    idea: { type: 'mainidea', width: 200, height: 80, relative: { x: 500, y: 500 } },
    a: { parentId: 'idea', relative: { x: 300, y: 0 } },
    b: { parentId: 'idea', relative: { x: -300, y: 0 } },
    line: { type: 'relationship' },
    category: { type: 'category' },
  })
  const warnings = jest.spyOn(console, 'warn').mockReturnValue().mockClear()
  return { client, engine, view, warnings }
}

const ideaBox = { x: 400, y: 460, width: 200, height: 80 }

test('a scroll waits for the work under way, and a preview does not', async () => {
  const { client, engine, view } = await start()
  const options = { preview: true }
  engine.centreOnNode(client.get('idea'), false, options)
  engine.bringIntoView(engine.node)
  engine.scrollToNode(client.get('a'), true)
  expect(view.stopScrolling).toHaveBeenCalledTimes(3)
  expect(view.centreOnRect).not.toHaveBeenCalled()
  await nextTurn()
  const node = engine.lookupNode(null, 'a')
  expect(view.centreOnRect.mock.calls).toEqual([
    [ideaBox, false, options],
    [node, true, undefined],
  ])
  expect(view.bringIntoView.mock.calls).toEqual([[{ ...ideaBox, cx: 500, cy: 500 }, true, {}]])
  engine.bringIntoView(client.get('a'), true, { preview: true })
  expect(view.bringIntoView).toHaveBeenLastCalledWith(node, false, { preview: true })
  expect(view.stopScrolling).toHaveBeenCalledTimes(3)
})

test('relationships are found through their view, categories never', async () => {
  const { client, engine, view, warnings } = await start()
  const options = { preview: true, view: { getRelationshipCenter: () => ({ x: 7, y: 8 }) } }
  engine.bringIntoView(client.get('line'), true, options)
  const area = { x: 7, y: 8, cx: 7, cy: 8, width: 100, height: 50 }
  expect(view.bringIntoView.mock.calls).toEqual([[area, false, options]])
  engine.centreOnNode(client.get('category'))
  engine.centreOnNode(null)
  expect(warnings).not.toHaveBeenCalled()
  engine.centreOnNode(client.get('line'))
  expect(warnings.mock.calls).toEqual([['node/dimension info missing', 'relationship', 'line']])
  expect(view.stopScrolling).not.toHaveBeenCalled()
})

test('the view follows a single selected item, unless it was selected without panning', async () => {
  const { client, engine, view } = await start()
  const { selectionHandler } = engine
  const [a, b] = [client.get('a'), client.get('b')]
  selectionHandler.selectModel(a, { multi: true, centre: false, pan: false, animated: false })
  expect(engine.selection).toBe('a')
  selectionHandler.selectModel(b, { multi: true })
  expect(engine.selection).toBeNull()
  await nextTurn()
  expect(view.stopScrolling).not.toHaveBeenCalled()
  selectionHandler.selectModel(b)
  await nextTurn()
  expect(view.bringIntoView.mock.calls).toEqual([[engine.lookupNode(null, 'b'), true, {}]])
  selectionHandler.selectModel(a, { centre: true, animated: false })
  await nextTurn()
  expect(view.centreOnRect).toHaveBeenCalledWith(engine.lookupNode(null, 'a'), false, undefined)
  expect(engine.selection).toBe('a')
})
