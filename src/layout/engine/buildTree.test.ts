import type { PaperItemAttributes } from '../../models/maps/branchAttributes'
import { startEngine } from '../testing/startEngine'
import type { LayoutNode } from './types'

const idea = { type: 'mainidea', relative: { x: 500, y: 500 }, width: 200, height: 80 } as const

const at = (x: number, y = 0) => ({ parentId: 'idea', relative: { x, y } })

const describe = ({ id, depth, x, y, children }: LayoutNode): unknown[] => [
  `${id} ${depth} (${x}, ${y})`,
  ...children.map(describe),
]

let warnings: jest.SpyInstance

beforeEach(() => {
  warnings = jest.spyOn(console, 'warn').mockReturnValue()
  warnings.mockClear()
})

test('the tree has the right side first, and deeper branches stay on the side they began on', async () => {
  const { engine } = await startEngine({
    idea,
    left: at(-300, 10),
    middle: at(0, 20),
    first: at(300, 50),
    second: at(300, -50),
    inwards: { parentId: 'left', relative: { x: 40, y: 5 } },
  })
  expect(engine.node && describe(engine.node)).toEqual([
    'idea 0 (500, 500)',
    ['first 1 (800, 550)'],
    ['second 1 (800, 450)'],
    ['left -1 (200, 510)', ['inwards -2 (240, 515)']],
    ['middle -1 (500, 520)'],
  ])
  expect(engine.lookupNode(null, 'inwards')?.depth).toBe(-2)
  expect(warnings).not.toHaveBeenCalled()
})

test.each<[string, Partial<PaperItemAttributes>, object, object]>([
  ['measured', { nodeWidth: 'auto-w', width: 177 }, {}, { width: 177, height: 42 }],
  ['of its own class', { nodeWidth: 'large-w', width: 177 }, {}, { width: 320 }],
  ['of its level', { width: 177 }, { levelWidths: { 1: 'SMALL' } }, { width: 130 }],
  ['of any other level', { width: 177, height: 60 }, {}, { width: 225, height: 60 }],
  ['never measured', { nodeWidth: 'user-w', width: 0, height: 0 }, {}, { width: 130, height: 42 }],
  [
    'a document',
    { referencedEntity: { type: 'PAPER', _id: 'x' } },
    {},
    { width: 320, height: 190 },
  ],
])('the size of a branch: %s', async (_, branch, paper, size) => {
  const { engine } = await startEngine({ idea, branch: { ...at(300), ...branch } }, paper)
  expect(engine.node?.children[0]).toMatchObject(size)
})

test('the text of an organic branch without a box says how long its line has to be', async () => {
  const text = (length: number) => ({ ...at(300), text: 'x'.repeat(length) })
  const textProperties = { size: 12 }
  const write = (...inlineStyleRanges: object[]) => ({ blocks: [{ inlineStyleRanges }] })
  const { engine } = await startEngine(
    {
      idea,
      short: { ...text(10), textProperties },
      middling: { ...text(50), textProperties },
      long: { ...text(100), textProperties },
      large: {
        ...text(50),
        textProperties,
        richText: write({ offset: 0, length: 50, style: 'fontsize-24' }),
      },
      ofItsDepth: { ...text(50), textProperties, richText: write() },
      japanese: { ...text(0), text: '木'.repeat(30), textProperties },
      // As wide on all devices, which wrap texts by widths of their own.
      spanish: { ...text(0), text: 'ñ'.repeat(50), textProperties },
      box: { ...text(50), boxShape: 'rounded' },
      document: { ...text(50), referencedEntity: { type: 'PAPER', _id: 'x' } },
    },
    { themeId: 'organic', depthSettings: [{ fontSize: 40 }, { fontSize: 20 }] },
  )
  const sizes = engine.node?.children.map((node) => [node.organic, node.width, node.labelWidth])
  expect(sizes).toEqual([
    [true, 1, 100],
    [true, 1, 360],
    [true, 1, 500],
    [true, 1, 720],
    [true, 1, 600],
    [true, 1, expect.closeTo(360)],
    [true, 1, expect.closeTo(366)],
    [false, 225, undefined],
    [false, 320, undefined],
  ])
})

test('siblings whose positions are unclear stand as they did, from the top down', async () => {
  const { engine } = await startEngine({
    idea,
    low: { ...at(300, 50), listPosition: 1024 },
    high: { ...at(300, -50), listPosition: 1024 },
    last: { ...at(300, -90), listPosition: 2048 },
    without: { ...at(-300), listPosition: null },
  })
  expect(engine.node?.children.map(({ id }) => id)).toEqual(['high', 'low', 'last', 'without'])
  expect(warnings.mock.calls).toEqual([
    ['LM: list positions colliding with next', 'low'],
    ['LM: list position reordering required'],
    ['LM: model item has invalid list positions', 'without', null],
    ['LM: list position reordering required'],
  ])
})

test('a node knows its category and how many emoji it has', async () => {
  const reaction = (emoji: string, addedBy: string) => ({ emoji, addedBy, addedAt: '' })
  const { engine } = await startEngine({
    idea,
    branch: {
      ...at(300),
      reactions: [reaction('a', 'me'), reaction('a', 'you'), reaction('b', 'me')],
    },
    first: { type: 'category', categoryMembers: ['branch'] },
    second: { type: 'category', categoryMembers: ['branch', 'idea'] },
  })
  expect(engine.node).toMatchObject({ category: 'second', reactions: 0 })
  expect(engine.node?.children[0]).toMatchObject({ category: 'first', reactions: 2 })
})

test('links that lead back in a loop end the tree, and further central ideas are left out', async () => {
  const { engine } = await startEngine({
    idea: { ...idea, parentId: 'branch' },
    branch: at(300),
    other: idea,
  })
  expect(engine.flattenTree(engine.node as LayoutNode).map(({ id }) => id)).toEqual([
    'idea',
    'branch',
  ])
  expect(warnings).toHaveBeenCalledWith('LAYOUT: too many main ideas, only using first')
})

test('nodes are found below a start, and changes mark all that they hang on', async () => {
  const { engine, client } = await startEngine({
    idea,
    branch: at(300),
    leaf: { parentId: 'branch', relative: { x: 200, y: 10 } },
    other: at(300),
  })
  const [branch, other] = (engine.node?.children ?? []) as [LayoutNode, LayoutNode]
  expect(engine.lookupNode(branch, 'leaf')?.id).toBe('leaf')
  expect([engine.lookupNode(other, 'leaf'), engine.lookupNode(null, 'gone')]).toEqual([null, null])
  expect(engine.invertTreeSelection(branch).map(({ id }) => id)).toEqual(['idea', 'other'])
  engine.markDirty(engine.lookupNode(null, 'leaf') as LayoutNode)
  const items = ['idea', 'branch', 'leaf', 'other'].map((id) => client.get(id))
  expect(items.map(({ dirty }) => dirty)).toEqual([false, true, true, false])
  expect(engine.absoluteToRelativePoint(1400, 1100, branch)).toEqual({ x: 100, y: 100 })
})
