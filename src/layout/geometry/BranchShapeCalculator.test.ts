import type { PaperItemAttributes } from '../../models/maps/branchAttributes'
import type { LayoutNode } from '../engine/types'
import { addBranch, createIdea } from '../testing/createNode'
import { BranchControlPoints } from './BranchControlPoints'
import { BranchShapeCalculator } from './BranchShapeCalculator'

type Item = Partial<PaperItemAttributes>

const LINE = { boxShape: 'none', textProperties: { size: 10 } } as const

const createIdeaAtOrigin = (): LayoutNode => Object.assign(createIdea(), { x: 0, y: 0 })

/** A branch without a width, so that its line ends at its point, and a parent that isn't the idea. */
function createLine(x: number, y: number, item?: Item): [LayoutNode, LayoutNode] {
  const parent = addBranch(createIdeaAtOrigin(), { x: 0, y: 0 })
  return [addBranch(parent, { x, y, width: 0 }, { ...LINE, ...item }), parent]
}

const toPairs = (points: { x: number; y: number }[]) => points.map(({ x, y }) => [x, y])

test.each([
  [300, 100],
  [150, 75],
  [-150, -75],
  [-300, -100],
])(
  'the line to a branch at %s leaves the central idea at %s, or in its middle when organic',
  (x, start) => {
    const idea = createIdeaAtOrigin()
    const branch = addBranch(idea, { x, width: 30 })
    const [first, , , last] = BranchControlPoints.getControlPoints(branch, idea, false, false)
    expect([first.x, last.x]).toEqual([start, x > 0 ? x - 30 : x + 30])
    expect(BranchControlPoints.getControlPoints(branch, idea, true, false)[0].x).toBe(0)
  },
)

test('lines to branches are curved, steep ones of organic maps in their own way', () => {
  const [branch, parent] = createLine(100, 100)
  const standard = [
    [0, 0],
    [20, 56.52173913043479],
    [50, 90],
    [100, 100],
  ]
  expect(toPairs(BranchControlPoints.getControlPoints(branch, parent, false, false))).toEqual(
    standard,
  )
  expect(toPairs(BranchControlPoints.getControlPoints(branch, parent, true, false))).toEqual(
    standard,
  )

  const idea = createIdeaAtOrigin()
  const curves = [
    [100, -300],
    [300, 100],
  ].map(([x, y]) =>
    BranchControlPoints.getControlPoints(addBranch(idea, { x, y, width: 0 }), idea, true, false),
  )
  expect(curves.map((points) => toPairs(points.slice(1, 3)))).toEqual([
    [
      [25, -112.5],
      [75, -265],
    ],
    [
      [75, 16.666666666666664],
      [225, 87.5],
    ],
  ])
})

test('control points that were edited count in organic maps that let them', () => {
  const [branch, parent] = createLine(100, 0, { controlPoints: [{ x: 0.5, y: 0.2 }] })
  const getPoints = (isOrganic: boolean, isEnabled: boolean) =>
    toPairs(BranchControlPoints.getControlPoints(branch, parent, isOrganic, isEnabled))
  expect(getPoints(true, true)).toEqual([
    [0, 0],
    [50, 20],
    [100, 0],
  ])
  expect([getPoints(true, false).length, getPoints(false, true).length]).toEqual([4, 4])
})

test.each<[string, boolean, boolean, boolean, number]>([
  ['a leaf on the central idea', true, false, true, 2],
  ['a main branch', true, true, true, 5],
  ['a branch between others', false, true, false, 5],
  ['a leaf', false, false, true, 2],
])('a tapered line to %s', (_, isMain, hasChildren, isBand, endWidth) => {
  const idea = createIdeaAtOrigin()
  const parent = isMain ? idea : addBranch(idea, { x: 300 })
  const branch = addBranch(parent, { x: 600 }, { edgeShape: 'tapered' })
  if (hasChildren) addBranch(branch, { x: 900 })
  const shape = BranchShapeCalculator.calculate(branch, parent, false, false)
  expect(shape).toMatchObject({ endWidth, endBranch: !hasChildren })
  expect(shape.isTapered()).toBe(isBand)
  const path = shape.getBranchPath()
  const isClosed = Math.abs(path[0].x - path[path.length - 1].x) < 1
  expect(isClosed).toBe(isBand)
})

test('a zigzag turns every eight pixels and ends at the branch', () => {
  const getPath = (x: number) => {
    const [branch, parent] = createLine(x, 0, { edgeShape: 'zigzag' })
    return toPairs(BranchShapeCalculator.calculate(branch, parent, false, false).getBranchPath())
  }
  const turns = [
    [0, 2.5],
    [8, -2.5],
    [16, 2.5],
    [20, 0],
  ]
  expect(getPath(20)).toEqual(turns.map((turn) => turn.map((value) => expect.closeTo(value))))
  expect(getPath(0)).toEqual([[0, 0]])
})

test.each([
  ['right', 300, 214, 274],
  ['left', -300, -274, -214],
])('the text on a line to the %s is read from left to right', (_, x, start, end) => {
  const [branch, parent] = createLine(x, 0)
  const shape = BranchShapeCalculator.calculate(branch, parent, true, false, 60)
  const { labelPath } = shape
  expect([labelPath[0].x, labelPath[labelPath.length - 1].x]).toEqual([
    expect.closeTo(start),
    expect.closeTo(end),
  ])
  expect(shape.getLabelBounds()).toMatchObject({
    x: expect.closeTo(start),
    y: expect.closeTo(-17),
    width: expect.closeTo(60),
    height: expect.closeTo(17),
  })
  expect(shape.getPointAtLength(16)).toMatchObject({ x: expect.closeTo(x - Math.sign(x) * 16) })
})

test('a text without a width stands at a point, and a box has none on its line', () => {
  const [branch, parent] = createLine(300, 0)
  const { labelPath } = BranchShapeCalculator.calculate(branch, parent, true, false)
  expect(labelPath.map(({ x }) => x)).toEqual([expect.closeTo(274), expect.closeTo(274)])
  branch.model.set('boxShape', 'rounded')
  branch.model.set('coverImage', { largeUrl: 'a' })
  const shape = BranchShapeCalculator.calculate(branch, parent, true, false, 60)
  expect([shape.labelPath, shape.getLabelBounds(), shape.imageBounds]).toEqual([[], null, null])
})

test.each([
  ['on the right', 500, {}, [380, 120, 150, 150], [380, 120, 150, 150]],
  ['on the left', -500, {}, [-530, 120, 150, 150], [-530, 120, 150, 150]],
  ['turned', 500, { height: 100, rotation: 90 }, [380, 170, 150, 100], [405, 145, 100, 150]],
  ['moved', 500, { position: { x: 1, y: 0 } }, [500, 300, 150, 150], [500, 300, 150, 150]],
])('a cover image %s', (_, x, coverImage, bounds, hitBounds) => {
  const [branch, parent] = createLine(x, 300, { coverImage: { largeUrl: 'a', ...coverImage } })
  const shape = BranchShapeCalculator.calculate(branch, parent, true, false)
  const found = [shape.imageBounds, shape.getImageHitBounds()].map((each) =>
    each ? [each.x, each.y, each.width, each.height] : [],
  )
  expect(found).toEqual(
    [bounds, hitBounds].map((each) => each.map((value) => expect.closeTo(value))),
  )
})
