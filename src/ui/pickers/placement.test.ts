import { placeList } from './placement'

const row = { pageX: 16, width: 300, height: 40, hasParentModal: false }

test('the list grows downward from the upper half of the screen and upward from the lower', () => {
  expect(placeList({ ...row, pageY: 424 }, 24, 800)).toEqual({
    isUpward: false,
    areaTop: 24,
    card: { left: 16, width: 300, top: 400, maxHeight: 340 },
  })
  expect(placeList({ ...row, pageY: 425 }, 24, 800)).toEqual({
    isUpward: true,
    areaTop: 24,
    card: { left: 16, width: 300, bottom: 339, maxHeight: 421 },
  })
})

test('a long list ends above the buttons that the system draws over the screen', () => {
  const { areaTop, card } = placeList({ ...row, pageY: 300 }, 24, 800, 48)
  expect(areaTop + (card.top ?? 0) + card.maxHeight).toBe(800 - 48 - 20)
  const { card: lowest } = placeList({ ...row, pageY: 780 }, 24, 800, 48)
  // It is counted from 24 below the screen.
  expect(lowest.bottom).toBe(48 + 24)
})

test('in a dialog the status bar counts as part of the screen', () => {
  const { isUpward, areaTop, card } = placeList(
    { ...row, pageY: 400, hasParentModal: true },
    24,
    800,
  )
  expect({ isUpward, areaTop, top: card.top }).toEqual({ isUpward: false, areaTop: 0, top: 400 })
})

test.each([
  ['below', 900, { isUpward: true, card: { left: 16, width: 300, bottom: 24, maxHeight: 336 } }],
  ['above', -300, { isUpward: false, card: { left: 16, width: 300, top: 0, maxHeight: 340 } }],
])('the list stays on a turned screen whose row is %s it', (_name, pageY, expected) => {
  expect(placeList({ ...row, pageY }, 24, 400)).toMatchObject(expected)
})
