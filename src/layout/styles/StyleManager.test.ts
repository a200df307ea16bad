import { Chance } from '../../../simulation/Chance'
import type { PaperItemModel } from '../../models/maps/PaperItemModel'
import { MapClient } from '../../models/testing/MapClient'
import { StyleManager } from './StyleManager'

const relative = { x: 10, y: 20 }

const controlPoints = [{ x: 0.5, y: 0.3 }]
const turned = { position: { x: 1, y: 1 }, rotation: 20 }

const branches = {
  idea: { type: 'mainidea' },
  a: { parentId: 'idea', relative, controlPoints },
  b: { parentId: 'a', relative, coverImage: { largeUrl: 'a.png', ...turned } },
  floating: {},
} as const

const mayEndCapturing = { 'paper/update/captureMode': { value: 'YES' } }

async function switchTo(styleId: string, paper: object, items = {}) {
  const client = await MapClient.start(items, paper)
  new StyleManager(client.entityManager).setStyle('map', styleId)
  new StyleManager(client.entityManager).setStyle('another map', styleId)
  await client.written()
  return client.messages.map(({ type, data }) => {
    const { patches, paperItems } = data as { patches?: object[]; paperItems?: object[] }
    return [type, ...(patches ?? paperItems ?? [])]
  })
}

const update = (changes: object) => [
  'UPDATE_ENTITY',
  ...Object.entries(changes).map(([name, value]) => ({ op: 'UPDATE', path: `/${name}`, value })),
]

test('a new style brings its layout and background, and tells where the branches stand', async () => {
  const capturing = { captureMode: true, permissions: mayEndCapturing }
  const layout = [
    'UPDATE_LAYOUT',
    { paperItemId: 'a', relative, controlPoints },
    { paperItemId: 'b', relative, controlPoints: null, coverImage: turned },
  ]
  // Places that a full layout has given want other lines.
  const straight = [
    'UPDATE_LAYOUT',
    { paperItemId: 'a', relative, controlPoints: null },
    {
      paperItemId: 'b',
      relative,
      controlPoints: null,
      coverImage: { position: null, rotation: null },
    },
  ]
  const organic = { themeId: 'organic', layoutType: 'PARTIAL', backgroundColor: '#FFFFFF' }
  expect(await switchTo('organic', capturing, branches)).toEqual([
    update({ ...organic, captureMode: false }),
    straight,
  ])
  expect(await switchTo('organic', { captureMode: true }, {})).toEqual([update(organic)])
  expect(await switchTo('radial', capturing, branches)).toEqual([
    update({ themeId: 'radial', captureMode: false }),
  ])
  expect(await switchTo('radial', { layoutType: 'PARTIAL' }, branches)).toEqual([
    update({ themeId: 'radial' }),
    layout,
  ])
  const plain = { layoutType: 'FULL', backgroundColor: '#FFFFFF' }
  expect(await switchTo('line', capturing, branches)).toEqual([
    update({ themeId: 'line', ...plain }),
  ])
  expect(await switchTo('new', {}, branches)).toEqual([update({ themeId: 'new', ...plain })])
})

test.each([
  ['speed', 'dsa', 'FULL', '#FFF6DD'],
  ['box', 'freehand', 'NONE', '#FFFFFF'],
  ['box', 'organic_v2', 'PARTIAL', '#FFFFFF'],
  ['box', 'capture', 'FULL', '#FFFFFF'],
])('from %s to %s', async (themeId, styleId, layoutType, backgroundColor) => {
  const sent = await switchTo(styleId, { themeId })
  expect(sent).toEqual([update({ themeId: styleId, layoutType, backgroundColor })])
})

const shapes = {
  arrowStartStyle: 'dot',
  arrowEndStyle: 'dot',
  boxShape: 'cloud',
  edgeShape: 'wave',
  edgeStyle: 'dashed',
} as const

const colours = {
  strokeColour: 'red',
  edgeStartColour: 'red',
  edgeEndColour: 'red',
  fillStartColour: 'red',
  fillEndColour: 'red',
}

const others = { textColour: 'red', edgeWidth: 5, strokeWidth: 3 }

test.each([
  ['speed', 'box', true],
  ['box', 'box', false],
  ['box', 'organic', false],
  ['organic', 'box', false],
  [null, 'box', false],
])('from %s to %s, own shapes give way; own colours too: %s', async (from, to, clearsColours) => {
  const client = await MapClient.start({ idea: { type: 'mainidea' }, a: { parentId: 'idea' } })
  const manager = new StyleManager(client.entityManager)
  manager.styleChanged('map', from)
  const item = client.get('a')
  item.set({ ...shapes, ...colours, ...others })
  manager.styleChanged('map', from, false)
  expect(item.attributes).toMatchObject({ ...shapes, ...colours, ...others })
  manager.styleChanged('map', to)
  const getOwn = (values: object) =>
    Object.keys(values).filter((key) => item.hasModelStyle(key as keyof typeof shapes))
  expect(getOwn(shapes)).toEqual([])
  expect(getOwn(colours)).toHaveLength(clearsColours ? 0 : 5)
  expect(getOwn(others)).toHaveLength(3)
  expect(client.takeSent()).toEqual([])
  await client.written()
})

test('a long text on an organic map gets a box, unless the branch has a shape of its own', async () => {
  const text = 'x'.repeat(51)
  const client = await MapClient.start({
    idea: { type: 'mainidea', text },
    long: { parentId: 'idea', text: ` ${text} ` },
    short: { parentId: 'idea', text: `${text.slice(1)}  ` },
    own: { parentId: 'idea', text, boxShape: 'cloud' },
  })
  const manager = new StyleManager(client.entityManager)
  const getShapes = () => ['idea', 'long', 'short', 'own'].map((id) => client.get(id).getBoxShape())
  manager.styleChanged('map', 'organic')
  expect(getShapes()).toEqual(['stadium', 'rounded', 'none', 'none'])
  manager.styleChanged('map', 'organic', false)
  expect(getShapes()).toEqual(['stadium', 'rounded', 'none', 'rounded'])
  manager.styleChanged('map', 'radial')
  expect(getShapes()).toEqual(['rounded', 'rounded', 'rounded', 'rounded'])
  await client.written()
})

test('texts take the colour of their line where the map wants it', async () => {
  const items = { ...branches, leaf: { parentId: 'floating' } } as const
  const client = await MapClient.start(items, { branchLabelColourMatch: true })
  const manager = new StyleManager(client.entityManager)
  manager.styleChanged('map', '')
  expect(manager.currentStyleId).toBe('')
  const getColours = () =>
    ['idea', 'a', 'b', 'floating', 'leaf'].map((id) => client.get(id).getTextColour())
  expect(getColours()).toEqual(['#3A3A3C', '#69AAFF', '#69AAFF', undefined, '#69AAFF'])
  manager.applyStyleToElement(client.get('floating'))
  expect(getColours()[3]).toBe('#3A3A3C')
  await client.written()
})

test.each(Object.keys(StyleManager.Styles))(
  'after edits, only what they concern is styled, and nothing looks old: %s',
  async (styleId) => {
    const chance = new Chance(styleId.length)
    const client = await MapClient.start({ idea: { type: 'mainidea' } })
    const collection = client.entityManager.getCollection('PAPER_ITEM')
    const getItems = () => collection.models
    const add = (_: unknown, index: number) =>
      client.hold('PAPER_ITEM', {
        _id: `b${index}`,
        type: 'node',
        paperId: 'map',
        parentId: chance.pick(getItems()).id,
        createdAt: `2024-01-01T00:00:00.${String(chance.below(20) + 1).padStart(3, '0')}Z`,
      })
    // No branch hangs on itself.
    const pickParentId = (branch: PaperItemModel) =>
      chance.pick(
        getItems().filter(
          (item) => ![item.id, ...collection.getParentIds(item)].includes(branch.id),
        ),
      ).id
    Array.from({ length: 40 }).forEach(add)
    const manager = new StyleManager(client.entityManager)
    for (let round = 0; round < 40; round += 1) {
      manager.styleChanged('map', styleId, false)
      const before = getItems().map((item) => ({ item, look: item.styleProps, by: item.styledIn }))
      new StyleManager(client.entityManager).styleChanged('map', styleId, false)
      for (const { item, look, by } of before) {
        expect([round, item.id, look]).toEqual([round, item.id, item.styleProps])
        item.styledIn = by
      }
      const branch = client.get(chance.pick(getItems().slice(1)).id)
      const change = chance.pick([
        { parentId: pickParentId(branch) },
        { edgeEndColour: chance.pick(['#FF0000', null]), fillStartColour: '#00FF00' },
        { boxShape: chance.pick(['cloud', null] as const) },
        { text: 'x'.repeat(chance.below(100)) },
      ])
      if (chance.happens(0.2)) add(null, 100 + round)
      else branch.set(change)
    }
    const heard = jest.fn()
    collection.on('styleChanged', heard)
    manager.styleChanged('map', styleId, false)
    heard.mockClear()
    manager.styleChanged('map', styleId, false)
    expect(heard).not.toHaveBeenCalled()
    await client.written()
  },
)
