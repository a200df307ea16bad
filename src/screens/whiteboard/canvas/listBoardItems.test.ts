import type { CanvasNode } from '../../../models/whiteboards/createLayout'
import { findGrip } from '../../../ui/canvas/findGrip'
import { listItemGrips } from './listBoardItems'

const model = {
  getType: () => 'note',
  isPositionEditable: () => true,
  isDimensionsEditable: () => true,
}
const note = { id: 'note', x: 0, y: 0, width: 280, height: 180, model } as unknown as CanvasNode

test.each([
  ['small, in its middle', 0.125, { x: 140, y: 90 }, false],
  ['small, at its corner', 0.125, { x: 270, y: 170 }, true],
  ['small, beside its corner', 0.125, { x: 330, y: 230 }, true],
  ['large, near its corner', 1, { x: 262, y: 162 }, true],
  ['large, inside', 1, { x: 240, y: 140 }, false],
])('a selected note that is %s', (_, zoom, at, isCorner) => {
  expect(findGrip(listItemGrips([note], 'note'), at, zoom)?.isCorner).toBe(isCorner)
})
