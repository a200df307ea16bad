import { PaperModel } from '../../models/maps/PaperModel'
import { getDescendants } from '../engine/layoutTree'
import type { LayoutNode } from '../engine/types'
import { addBranch, createIdea } from '../testing/createNode'
import { BranchControlPoints } from './BranchControlPoints'
import { getLabelPath } from './branchLabel'
import type { Point } from './Point'
import { raise } from './polyline'
import { SplitTreeLayout } from './SplitTreeLayout'
import { sampleCurve } from './sampleCurve'

/** Branches, each given as what hangs on it. */
type Shape = Shape[]

const LEFT = 100
const RIGHT = 900

function addBranches(parent: LayoutNode, shape: Shape, x: number): void {
  for (const children of shape) addBranches(addBranch(parent, { x }), children, x + (x - 500))
}

function layOut(root: LayoutNode, layoutType = 'FULL', themeId = 'box'): number[][] {
  const layout = new SplitTreeLayout({ model: new PaperModel({ _id: 'map', themeId }) })
  layout.compute(root, layoutType === 'FULL', layoutType !== 'NONE', themeId === 'organic')
  return getDescendants(root).map(({ x, y }) => [x, Math.round(y * 100) / 100])
}

test.each<[string, Shape, Shape, number[][]]>([
  ['one on the right', [[]], [], [[850, 500]]],
  ['one on the left', [], [[]], [[150, 500]]],
  [
    'two',
    [[], []],
    [],
    [
      [850, 469.27],
      [850, 530.73],
    ],
  ],
  [
    'three, and one on the left',
    [[], [], []],
    [[]],
    [
      [850, 438.62],
      [850, 499.93],
      [850, 561.38],
      [150, 500],
    ],
  ],
  [
    'two below one',
    [[[], []]],
    [],
    [
      [850, 500],
      [1100, 474],
      [1100, 526],
    ],
  ],
  [
    'two below one of three',
    [[], [[], []], []],
    [],
    [
      [850, 436.22],
      [850, 500.14],
      [1100, 474.14],
      [1100, 526.14],
      [850, 563.78],
    ],
  ],
])('a full layout of %s', (_, right, left, places) => {
  const root = createIdea()
  addBranches(root, right, RIGHT)
  addBranches(root, left, LEFT)
  expect(layOut(root)).toEqual(places)
  expect(root).toMatchObject({ x: 500, y: 500, right: false })
  expect(getDescendants(root).map((node) => node.right)).toEqual(places.map(([x]) => x > 500))
})

test('children are further away in the direction style', () => {
  const root = createIdea()
  addBranches(root, [[]], RIGHT)
  expect(layOut(root, 'FULL', 'direction')).toEqual([[860, 500]])
})

test('boxes never cover each other, whatever hangs where', () => {
  for (let seed = 1; seed <= 50; seed++) {
    const nodes = [createIdea()]
    for (let i = 1; i <= 40; i++) {
      const parent = nodes[(seed * i * i) % nodes.length]
      const side = parent.depth || (i % 2 ? 1 : -1)
      const size = { width: [130, 225, 320][(seed + i) % 3], height: [42, 94.08, 190][i % 3] }
      nodes.push(addBranch(parent, { x: parent.x + Math.sign(side) * 300, ...size }))
    }
    layOut(nodes[0])
    const boxes = nodes.slice(1).map(({ x, y, width, height, right }) => {
      const left = right ? x - width : x
      return { left, right: left + width, top: y - height / 2, bottom: y + height / 2 }
    })
    const covered = boxes.filter((a) =>
      boxes.some(
        (b) =>
          a !== b && a.left < b.right && b.left < a.right && a.top < b.bottom && b.top < a.bottom,
      ),
    )
    expect([seed, covered]).toEqual([seed, []])
  }
})

describe('in a map that keeps its places', () => {
  const createThree = (heights: number[]) => {
    const root = createIdea()
    for (const y of heights) addBranch(root, { x: 800, y })
    return root
  }

  test.each([
    ['the one beside the central idea stays', [480, 500, 520], [449.25, 500, 550.75]],
    ['all make room on one side', [500, 520, 540], [500, 550.75, 602.04]],
  ])('%s, however often the map is laid out', (_, stored, heights) => {
    const root = createThree(stored)
    const places = heights.map((y) => [800, y])
    expect([layOut(root, 'PARTIAL', 'organic'), layOut(root, 'PARTIAL', 'organic')]).toEqual([
      places,
      places,
    ])
  })

  test.each([225, 320])('a text on a line comes out from behind a box of %s pixels', (width) => {
    const root = createIdea()
    const parent = addBranch(root, { x: 800, width: 1, organic: true, labelWidth: 100 })
    const box = addBranch(parent, { x: 1150, width, height: 60 })
    const line = { width: 1, organic: true, labelWidth: 100 }
    const branch = addBranch(parent, { x: 1000, y: 520, ...line }, { boxShape: 'none' })
    layOut(root, 'PARTIAL', 'organic')
    expect(box.y).toBe(500)
    expect(branch.y - branch.height / 2).toBeGreaterThan(box.y + box.height / 2)
  })

  test.each([1, -1])('a text on a steep line stays clear of the box above it: side %s', (side) => {
    const root = createIdea()
    const line = { width: 1, organic: true, labelWidth: 160 }
    const parent = addBranch(root, { x: 500 + side * 300, ...line })
    const outer = parent.x + side * 350
    const { x, y, width, height } = addBranch(parent, { x: outer, width: 225, height: 420 })
    const branch = addBranch(
      parent,
      { x: outer - side * 80, y: 520, ...line },
      { boxShape: 'none' },
    )
    layOut(root, 'PARTIAL', 'organic')
    const guidePoints = BranchControlPoints.getControlPoints(branch, parent, true, true)
    const path = getLabelPath(sampleCurve(guidePoints as Point[]) ?? [], 1000, line.labelWidth)
    const left = Math.min(x, x - side * width)
    const isCovered = (at: { x: number; y: number }) =>
      at.x > left && at.x < left + width && at.y < y + height / 2
    expect(raise(path, 20).filter(isCovered)).toEqual([])
  })

  test('a text that begins in a box comes out from behind it, also where something hangs on the box', () => {
    const root = createIdea()
    const parent = addBranch(root, { x: 800, width: 1, organic: true, labelWidth: 100 })
    const box = addBranch(parent, { x: 1150, width: 225, height: 60 })
    addBranch(box, { x: 1500 })
    const line = { width: 1, organic: true, labelWidth: 100 }
    const branch = addBranch(parent, { x: 1190, y: 510, ...line }, { boxShape: 'none' })
    layOut(root, 'PARTIAL', 'organic')
    expect(branch.y - branch.height / 2).toBeGreaterThan(box.y + box.height / 2)
  })

  test.each([
    ['covers the central idea', 1, 0, 375],
    ['covers it on the left', -1, 50, 375],
    ['stands above it', 1, -300, 250],
  ])('a box that %s', (_, side, y, distance) => {
    const root = createIdea()
    const box = addBranch(root, { x: 500 + side * 250, y: 500 + y, width: 225 })
    const child = addBranch(box, { x: box.x + side * 200, y: box.y, width: 225 })
    layOut(root, 'PARTIAL', 'organic')
    expect([box.x, box.y]).toEqual([500 + side * distance, 500 + y])
    // Its own child covers it in the same way.
    expect(child.x - box.x).toBe(side * 275)
  })

  test('nothing moves without a layout', () => {
    const root = createThree([480, 500, 520])
    expect(layOut(root, 'NONE', 'organic')).toEqual([480, 500, 520].map((y) => [800, y]))
    expect(root.children.map(({ right }) => right)).toEqual([true, true, true])
  })

  test.each([
    [1, 800],
    [-1, 200],
  ])(
    'a text that needs more of its line moves the branch outwards, with what hangs on it',
    (side, x) => {
      const root = createIdea()
      const line = { width: 1, organic: true, labelWidth: 200 }
      const branch = addBranch(root, { x: 500 + side * 110, ...line }, { boxShape: 'none' })
      addBranch(branch, { x: branch.x + side * 400, y: 530 })
      expect(layOut(root, 'PARTIAL', 'organic')).toEqual([
        [x, 500],
        [x + side * 400, 530],
      ])
    },
  )

  test('branches on the left keep their side without an organic theme', () => {
    const root = createIdea()
    addBranch(root, { x: 150 })
    expect(layOut(root, 'PARTIAL')).toEqual([[150, 500]])
  })
})

test('room is kept above a branch for reactions, categories and the indicators of its neighbour', () => {
  const root = createIdea()
  const branches: [Partial<LayoutNode>, number][] = [
    [{ reactions: 3 }, 22],
    [{ reactions: 4 }, 44],
    [{ category: 'a' }, 19],
    [{ category: 'a' }, 0],
    [{ category: 'b', hasIndicators: true }, 31],
    [{}, 29],
  ]
  const nodes = branches.map(([node]) => addBranch(root, { x: RIGHT, ...node }))
  layOut(root)
  expect(nodes.map(({ offsetY }) => offsetY)).toEqual(branches.map(([, room]) => room))
})

test.each([
  [2 ** 31, 1],
  [2 ** 28, 0],
])('a push past a branch of %s pixels is given up in time', (height, warnings) => {
  const warn = jest.spyOn(console, 'warn').mockImplementation()
  const root = createIdea()
  addBranch(root, { x: RIGHT, height })
  addBranch(root, { x: RIGHT, height })
  layOut(root)
  expect(warn.mock.calls).toEqual(Array(warnings).fill(['LAYOUT: Excessive loop, check map']))
  warn.mockRestore()
})
