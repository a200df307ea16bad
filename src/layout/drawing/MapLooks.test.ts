import { createBlock, createContent } from '../../text/richText/draftContent'
import type { Point, Size } from '../engine/types'
import { StyleManager } from '../styles/StyleManager'
import { type Items, startEngine } from '../testing/startEngine'
import { getContrast } from './contrast'
import { findPill } from './drawPills'
import { MapLooks } from './MapLooks'
import { getSeenColours } from './paint'
import type { BranchLook, PillLook } from './types'

const write = (text: string) => ({ text, richText: createContent([createBlock(text, [])]) })

const idea = { type: 'mainidea', relative: { x: 500, y: 500 }, ...write('Wood') } as const

const branch = (parentId: string, x = 300, y = 0) => ({
  parentId,
  relative: { x, y },
  ...write('Oak'),
})

/** People put the branches where they want. */
const freehand = { themeId: 'freehand', layoutType: 'NONE' }

/** A map that has been laid out in its style. */
async function draw(items: Items, { themeId = 'box', ...paper }: { themeId?: string } = {}) {
  const { client, engine } = await startEngine({ idea, ...items }, { themeId, ...paper })
  const { entityManager, mindMap } = engine
  const sizes = new Map<string, Size>()
  const getPictureSize = (url: string) => sizes.get(url) ?? null
  const looks = new MapLooks({ entityManager, paper: mindMap, getPictureSize })
  const find = (id: string) => {
    const node = engine.lookupNode(null, id)
    if (!node) throw new Error(`${id} is not on the map`)
    return node
  }
  const layOut = () => {
    new StyleManager(entityManager).styleChanged('map', themeId, false)
    const hasChanged = looks.measure(engine.node ? engine.flattenTree(engine.node) : [])
    engine.performLayout()
    return hasChanged
  }
  layOut()
  await client.written()
  return { client, engine, looks, sizes, find, layOut, get: (id: string) => looks.get(find(id)) }
}

test('a changed text gives only its own branch another look', async () => {
  const { client, get, layOut } = await draw({
    oak: branch('idea'),
    ash: branch('idea', 300, 200),
    elm: branch('oak'),
  })
  layOut()
  const ids = ['idea', 'oak', 'ash', 'elm']
  const before = ids.map(get)
  client.get('ash').set(write('Ash'))
  expect(layOut()).toBe(false)
  const changed = ids.filter((id, i) => get(id) !== before[i])
  expect(changed).toEqual(['ash'])
  expect(get('ash').line).toBe(before[2]?.line)
})

test('a text on a short line begins beside the central idea, which lies on the line', async () => {
  const oak = { ...branch('idea', 250), ...write('Talk to the three customers') }
  const { get } = await draw({ oak, ash: { ...oak, relative: { x: -250, y: 0 } } }, freehand)
  const { x = 0, width = 0 } = get('idea').box ?? {}
  const getStart = (id: string) => Number.parseFloat(get(id).label?.path.slice(1) ?? '')
  expect(getStart('oak')).toBeGreaterThan(x + width)
  expect(getStart('ash') + (get('ash').label?.width ?? 0)).toBeLessThan(x)
})

test('a text loses no letter where a browser draws them wider', async () => {
  const oak = { ...branch('idea', 250), ...write('Talk to the three customers') }
  const { get } = await draw({ oak, ash: { ...oak, relative: { x: -250, y: 0 } } }, freehand)
  for (const id of ['oak', 'ash']) {
    const { path = '', width = 0 } = get(id).label ?? {}
    const [start = 0, ...places] = path.slice(1).split('L').map(Number.parseFloat)
    expect(Math.max(...places) - start).toBeGreaterThan(1.1 * width)
  }
})

test('a branch that was put right beside its parent keeps its text', async () => {
  const near = { oak: branch('idea'), ash: { ...branch('oak', 18, 5), ...write('Ash') } }
  const { get } = await draw(near, freehand)
  expect(get('ash').label?.pieces).toMatchObject([{ text: 'Ash' }])
})

test('words on a sticker stay on its oval, also long ones', async () => {
  const nodeSize = { nodeWidth: 'medium-w', nodeHeight: 'medium-h', sticker: 'rocket' }
  const { client, get, layOut } = await draw({ idea: { ...idea, ...nodeSize } })
  const [word] = get('idea').box?.rows ?? []
  client.get('idea').set(write('What makes a good chair, and who says so'))
  layOut()
  const { rows = [], width = 0, height = 0 } = get('idea').box ?? {}
  expect(rows.length).toBeGreaterThan(1)
  expect(rows[0]?.pieces[0]?.size).toBeLessThan(word?.pieces[0]?.size ?? 0)
  for (const row of rows) {
    const [across, down] = [row.width / width, (2 * row.y) / height - 1]
    expect(Math.hypot(across, down)).toBeLessThan(1)
  }
})

test('words on a sticker can be read, whatever the box was filled with', async () => {
  const fill = { fillStartColour: '#595959', fillEndColour: '#888888' }
  const { get } = await draw({ idea: { ...idea, ...fill, sticker: 'sticker_14' } })
  const colour = get('idea').box?.rows[0]?.pieces[0]?.colour ?? ''
  expect(getContrast(colour, '#e9e1ff')).toBeGreaterThan(4.5)
})

test('from far away no box covers the text of another one', async () => {
  const { engine, looks } = await draw({
    oak: branch('idea'),
    ash: branch('idea', 300, 200),
    table: branch('oak'),
    bow: branch('ash'),
  })
  while (looks.far.drawNext(engine.node ? engine.flattenTree(engine.node) : []));
  const isText = looks.far.get()[0]?.contents.map(({ opacity }) => opacity < 1)
  expect(isText).toEqual([false, false, true])
})

test('a picture takes its place in the box once its size is known', async () => {
  const coverImage = { largeUrl: 'lamp.png', imageAlign: 'left', imageSize: 'large' } as const
  const { get, find, layOut, sizes } = await draw({ oak: { ...branch('idea'), coverImage } })
  expect(get('oak').box?.picture).toBeUndefined()
  sizes.set('lamp.png', { width: 200, height: 400 })
  expect(layOut()).toBe(true)
  expect(layOut()).toBe(false)
  const { box } = get('oak')
  const { height } = find('oak')
  expect(box?.picture).toMatchObject({
    x: 4,
    y: (height - 104.5) / 2,
    width: 52.25,
    height: 104.5,
  })
  // The text begins 4 after the picture and ends 8 before the edge.
  expect(box?.rows[0]?.x).toBe((4 + 52.25 + 4 + 225 - 8) / 2)
})

test('branches that taper are drawn as bands where they do, and as thick lines elsewhere', async () => {
  const { get } = await draw(
    {
      oak: branch('idea'),
      leaf: branch('idea', -300),
      second: branch('oak'),
      secondLeaf: branch('oak', 300, 80),
      thirdLeaf: branch('second'),
      dashed: { ...branch('idea', -300, 90), edgeStyle: 'dashed' },
    },
    { themeId: 'organic' },
  )
  const getLine = (id: string) => [get(id).line?.isBand, get(id).line?.width]
  expect(
    Object.fromEntries(
      ['oak', 'leaf', 'second', 'secondLeaf', 'thirdLeaf', 'dashed'].map((id) => [id, getLine(id)]),
    ),
  ).toEqual({
    oak: [true, 2],
    leaf: [true, 2],
    second: [false, 8],
    secondLeaf: [true, 2],
    thirdLeaf: [true, 3],
    dashed: [false, 8],
  })
})

describe('the signs of a branch', () => {
  const contents = {
    comments: [{ _id: 'a' }, { _id: 'b' }] as never[],
    linkedEntities: [{ entityId: 'task', entityType: 'TASK' }] as const,
    description: '<p>Notes</p>',
  }
  const items = (): Items => ({
    right: { ...branch('idea', 300), ...contents, linkedEntities: [...contents.linkedEntities] },
    left: { ...branch('idea', -300), ...contents, linkedEntities: [...contents.linkedEntities] },
  })

  const getKinds = (pills: PillLook[]) =>
    [...pills].sort((a, b) => a.x - b.x).map(({ kind }) => kind)

  test.each(['organic', 'box'])('read the same on both sides of a map: %s', async (themeId) => {
    const { client, looks, find, layOut } = await draw(items(), { themeId })
    client.hold('TASK', { _id: 'task' })
    layOut()
    for (const id of ['left', 'right']) {
      const pills = looks.getPills(find(id), false)
      expect(getKinds(pills)).toEqual(['notes', 'tasks', 'comments'])
      expect(looks.getPills(find(id), false)).toBe(pills)
    }
  })

  test('begin at the outer end of a line, and give way to the bar of an active branch', async () => {
    const { looks, find } = await draw(items(), { themeId: 'organic' })
    const node = find('right')
    const pills = looks.getPills(node, false)
    const last = pills.find(({ kind }) => kind === 'comments') as PillLook
    const end = looks.getShape(node)?.getPointAtLength(16) as Point
    expect(last.x + last.width).toBeCloseTo(end.x)
    expect(looks.getPills(node, true)).toEqual([])
    expect(findPill(pills, { x: last.x + 5, y: last.y + 30 }, 16)).toBe(last)
    expect(findPill(pills, { x: last.x + 5, y: last.y + 40 }, 16)).toBeNull()
  })
})

function getTextContrasts({ box, label }: BranchLook, ground: string): number[] {
  const pieces = box?.rows.flatMap((row) => row.pieces) ?? label?.pieces ?? []
  const colours = box ? getSeenColours(box.paint, ground) : [ground]
  return pieces.flatMap(({ colour }) => colours.map((each) => getContrast(colour, each)))
}

test.each(Object.keys(StyleManager.Styles))(
  'texts can be read in the style %s',
  async (themeId) => {
    const main = Array.from({ length: 8 }, (_, i) => [`main${i}`, branch('idea', 300, i * 80)])
    const others = main.flatMap(([id]) => [
      [`${id}-a`, branch(String(id))],
      [`${id}-b`, branch(`${id}-a`)],
    ])
    const items: Items = Object.fromEntries([...main, ...others])
    const { engine, looks, layOut } = await draw(items, { themeId })
    const background = new StyleManager(engine.entityManager).getBackgroundColourForStyle(themeId)
    engine.mindMap.set('backgroundColor', background)
    for (const dark of [false, true]) {
      engine.mindMap.set('dark', dark)
      layOut()
      const nodes = engine.node ? engine.flattenTree(engine.node) : []
      const contrasts = nodes.flatMap((node) =>
        getTextContrasts(looks.get(node), looks.ground.colour),
      )
      expect(contrasts.length).toBeGreaterThanOrEqual(25)
      expect(Math.min(...contrasts)).toBeGreaterThanOrEqual(3)
    }
  },
)

test('each paragraph runs in its own direction, and lines are drawn below the words that have them', async () => {
  const [first, second] = ['אב C!', 'Hello!'].map((text) => createBlock(text, []))
  const underlined = { offset: 0, length: 2, style: 'UNDERLINE' }
  const richText = createContent([{ ...first, inlineStyleRanges: [underlined] }, second] as never)
  const { get } = await draw({
    oak: { ...branch('idea'), text: 'אב', richText },
  })
  const { rows = [], underlines = [] } = get('oak').box ?? {}
  expect(rows.map(({ pieces }) => pieces.map(({ text }) => text).join(''))).toEqual([
    '\u2067אב C!\u2069',
    'Hello!',
  ])
  const { x = 0 } = rows[0] ?? {}
  expect(Number.parseFloat(underlines[0]?.path.slice(1) ?? '')).toBeGreaterThan(x)
})
