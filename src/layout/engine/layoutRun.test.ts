import { startEngine } from '../testing/startEngine'

type Given = Parameters<typeof startEngine>[0]

const idea = { type: 'mainidea', relative: { x: 500, y: 500 }, width: 200, height: 80 } as const

const box = (x: number, y = 0) =>
  ({
    parentId: 'idea',
    relative: { x, y },
    width: 130,
    height: 42,
    nodeWidth: 'small-w',
    boxShape: 'rounded',
  }) as const

const twoBoxes = { idea, upper: box(9), lower: box(9) }

const threeBoxes = {
  idea,
  upper: box(300, -20),
  middle: box(300),
  lower: box(300, 20),
}

test('a full layout tells every item its place, and nobody else', async () => {
  const { client, engine } = await startEngine(twoBoxes)
  const [upper, lower] = ['upper', 'lower'].map((id) => client.get(id))
  const changes = jest.fn()
  upper?.on('change:relative', changes)
  const complete = jest.fn()
  engine.on('layoutComplete', complete)
  engine.performLayout({ persist: true })
  expect(upper).toMatchObject({ absX: 850, absY: 469.2734375, depth: 1, localChange: false })
  expect(lower?.getPosition()).toEqual({ x: 9, y: 0 })
  expect(engine.node?.children[0]).toMatchObject({ right: true, cx: 785, cy: 469.2734375 })
  expect(engine.mapBounds).toMatchObject({ x: 400, y: 448.2734375, width: 450, height: 103.453125 })
  expect([changes.mock.calls.length, complete.mock.calls.length]).toEqual([0, 1])
  expect(client.takeSent()).toEqual([])
})

test.each<[string, object, Given, string, number[]]>([
  ['on the left', {}, { idea, branch: box(-9) }, 'branch', [150, 500]],
  ['of direction', { themeId: 'direction' }, twoBoxes, 'upper', [860, 469.2734375]],
  [
    'that is radial',
    { themeId: 'radial', layoutType: 'NONE' },
    twoBoxes,
    'upper',
    [850, 469.2734375],
  ],
  [
    'that has no layout type',
    { themeId: 'organic', layoutType: null },
    threeBoxes,
    'upper',
    [800, 449.25],
  ],
  ['without layout', { themeId: 'freehand', layoutType: 'NONE' }, threeBoxes, 'upper', [800, 480]],
])('the layout of a map %s', async (_, paper, items, id, place) => {
  const { client, engine } = await startEngine(items, paper)
  engine.performLayout()
  expect([client.get(id).absX, client.get(id).absY]).toEqual(place)
})

test('where branches keep their places, only those that make room are sent, once', async () => {
  const { client, engine } = await startEngine(threeBoxes, {
    themeId: 'organic',
    layoutType: 'PARTIAL',
  })
  client.get('middle').dirty = true
  engine.performLayout({ persist: true })
  engine.performLayout({ persist: true })
  expect(['upper', 'middle', 'lower'].map((id) => client.get(id).absY)).toEqual([449, 500, 551])
  expect(client.get('middle').dirty).toBe(false)
  expect(client.messages).toEqual([
    {
      type: 'SYNC_POSITIONS',
      data: {
        paperId: 'map',
        paperItems: [
          { paperItemId: 'upper', relative: { x: 300, y: -51 } },
          { paperItemId: 'lower', relative: { x: 300, y: 51 } },
        ],
      },
    },
  ])
})

test('a map that is tidied up keeps the places of the full layout, for everybody', async () => {
  const organic = { themeId: 'organic', layoutType: 'PARTIAL' }
  const { client, engine } = await startEngine(
    { idea, upper: box(500, 90), lower: box(9) },
    organic,
  )
  engine.performLayout()
  engine.mindMap.set('layoutType', 'FULL')
  engine.performLayout()
  engine.mindMap.set('layoutType', 'PARTIAL')
  engine.performLayout({ persist: true })
  const places = [
    { paperItemId: 'upper', relative: { x: 280, y: -26 } },
    { paperItemId: 'lower', relative: { x: 280, y: 26 } },
  ]
  expect(client.messages.map(({ data }) => data)).toEqual([{ paperId: 'map', paperItems: places }])
  expect(await client.stored('PAPER_ITEM')).toMatchObject([
    {},
    ...places.map(({ relative }) => ({ relative })),
  ])
})

test('nothing is laid out while there is no central idea, or while it is suppressed', async () => {
  const empty = await startEngine({ branch: box(300) })
  empty.engine.performLayout()
  expect([empty.engine.node, empty.engine.mapBounds]).toEqual([undefined, null])
  const { engine } = await startEngine(twoBoxes)
  engine.suppressLayout(true)
  engine.performLayout()
  expect(engine.firstLayout).toBe(true)
  engine.suppressLayout(false)
  engine.performLayout()
  expect(engine.firstLayout).toBe(false)
})

test('the only selected item stays where the user sees it', async () => {
  const upper = { ...twoBoxes.upper, nodeWidth: 'user-w' }
  const { client, engine, view } = await startEngine({ ...twoBoxes, upper })
  engine.performLayout()
  engine.selectionHandler.selectModel(client.get('upper'), { pan: false })
  client.get('upper').set('width', 140)
  engine.runAndApply()
  expect(view.scrollBy.mock.calls).toEqual([[5, 0, false]])
  engine.performLayout()
  expect(view.scrollBy).toHaveBeenCalledTimes(1)
})

test('items hear of the layouts that change them; only later ones are animated', async () => {
  const { client, engine } = await startEngine(twoBoxes)
  const heard: unknown[] = []
  client.get('upper').on('layoutNode', ({ animated, opacity, firstLayout }) => {
    heard.push([animated, opacity, firstLayout])
  })
  engine.performLayout()
  engine.performLayout()
  client.get('lower').set('height', 100)
  engine.performLayout()
  client.get('upper').set('text', 'Longer')
  engine.performLayout({ animate: false })
  expect(heard).toEqual([
    [false, 1, true],
    [true, 1, false],
    [false, 1, false],
  ])
})

test('a branch leaves room for the signs below the one above it', async () => {
  const getGap = async (upper: object) => {
    const { client, engine } = await startEngine({
      ...twoBoxes,
      upper: { ...twoBoxes.upper, ...upper },
    })
    client.hold('TASK', { _id: 'task' })
    engine.performLayout()
    await client.written()
    return Math.round((client.get('lower').absY ?? 0) - (client.get('upper').absY ?? 0))
  }
  const plain = await getGap({})
  const linked = (entityId: string) => ({ linkedEntities: [{ entityType: 'TASK', entityId }] })
  expect(await getGap(linked('gone'))).toBe(plain)
  for (const sign of [linked('task'), { tinymceNotes: '<p>a</p>' }, { comments: [{ _id: 'a' }] }]) {
    expect(await getGap(sign)).toBeGreaterThan(plain + 5)
  }
})
