import type { PaperItemModel } from '../../models/maps/PaperItemModel'
import { calculateListPosition, generateTopTooltipPath } from './paperLayoutUtils'

test.each<[string, (number | null)[], number, number]>([
  ['alone', [5], 0, 1024],
  ['first', [512, 1024], 0, 512],
  ['moved to the front', [4096, 1024], 0, 0],
  ['last', [1024, 2048, 2049], 2, 2049],
  ['moved to the end', [1024, 2048, 1536], 2, 3072],
  ['between its neighbours', [1024, 1500, 2048], 1, 1500],
  ['moved between them', [1024, 9999, 2048], 1, 1536],
  ['without a position', [1024, null, 1025], 1, 1024.5],
])('the list position of an item that is %s', (_, positions, index, expected) => {
  const siblings = positions.map((position) => ({ getListPosition: () => position }))
  const [items, item] = [siblings, siblings[index]] as unknown as [PaperItemModel[], PaperItemModel]
  expect(calculateListPosition(items, item)).toBe(expected)
})

test('a tooltip has its pointer at the origin, and one shape for each width', () => {
  const path =
    'M 0,0 L -6,-6 H -30 Q -50,-6 -50,-26 V -26 Q -50,-46 -30,-46 ' +
    'H 30 Q 50,-46 50,-26 V -26 Q 50,-6 30,-6 H 6 L 0,0 Z'
  expect(generateTopTooltipPath(100, 40, 6, 20)).toBe(path)
  expect(generateTopTooltipPath(100, 99)).toBe(path)
})
