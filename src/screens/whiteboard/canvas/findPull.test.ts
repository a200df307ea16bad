import { findPull } from './findPull'
import type { ItemGrip } from './listBoardItems'

const grip = (id: string, [left, top, right, bottom]: number[], more = {}): ItemGrip =>
  ({ id, left, top, right, bottom, isCorner: false, isFixed: false, ...more }) as ItemGrip

const GRIPS = [
  grip('section', [0, 0, 400, 300]),
  grip('note', [50, 100, 150, 200]),
  grip('pinned', [200, 100, 300, 200], { isFixed: true }),
  grip('section', [395, 295, 395, 295], { isCorner: true, reach: 18 }),
]

test.each([
  ['an item in a section', { x: 100, y: 150 }, 'note'],
  ['the title of the section', { x: 390, y: 30 }, 'section'],
  ['its ground', { x: 390, y: 50 }, undefined],
  ['its corner', { x: 400, y: 300 }, 'section'],
  ['what is pinned', { x: 250, y: 150 }, undefined],
  ['nothing', { x: 500, y: 500 }, undefined],
])('a mouse pulls at %s', (_, at, id) => {
  expect(findPull(GRIPS, { section: 40 }, at, 1)?.id).toBe(id)
})
