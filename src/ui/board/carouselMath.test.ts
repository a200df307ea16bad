import { CarouselPlace } from './CarouselPlace'
import { findActive, findTurned } from './carouselMath'
import { findSideways, findUpOrDown } from './edges'

const widths = { slider: 400, item: 340 }

test.each([
  ['at the start', 0, 0],
  ['nearly at the second', 130, 0],
  ['on the second', 200, 1],
  ['beyond the last', 5000, 3],
  ['before the first', -500, 0],
])('the column in the middle: %s', (_, offset, expected) => {
  expect(findActive(offset, 4, widths)).toBe(expected)
})

test.each([
  ['a short way on', 0, 40, 0],
  ['a little further', 0, 60, 1],
  ['back', 320, 260, 0],
  ['a short way back', 320, 280, 1],
  ['over several columns', 0, 700, 2],
  ['beyond the end', 1000, 1100, 3],
])('a swipe %s', (_, from, to, expected) => {
  expect(findTurned({ from, to }, 4, widths)).toBe(expected)
})

test('where columns stand side by side, only those that aren’t seen whole are brought in', () => {
  const scrollTo = jest.fn()
  const input = { slider: 1000, item: 460, isWide: true, count: 5, onScrollEnd: jest.fn() }
  const place = new CarouselPlace(input)
  place.scroller = { scrollTo }
  place.snapToItem(1)
  expect(scrollTo).not.toHaveBeenCalled()
  place.snapToItem(9)
  expect(scrollTo).toHaveBeenCalledWith({ x: 5 * 460 - 1000, animated: true })
  expect(place.currentIndex).toBe(4)
  place.snapToNext()
  expect(scrollTo).toHaveBeenCalledTimes(1)
})

test.each([
  ['one before them goes', 'BCDE', 60],
  ['one comes before them', 'AXBCDE', 980],
  ['one after them moves before them', 'EABCD', 980],
  ['the first of them goes', 'ABDE', null],
  ['one after them goes', 'ABCD', null],
])('where columns stand side by side, those that are seen stay when %s', (_, after, x) => {
  const scrollTo = jest.fn()
  const input = { slider: 1000, item: 460, isWide: true, count: 5, onScrollEnd: jest.fn() }
  const place = new CarouselPlace(input)
  place.scroller = { scrollTo }
  place.scrollOffset = 520
  place.keepSeen([...'ABCDE'], [...after])
  expect(scrollTo.mock.calls).toEqual(x === null ? [] : [[{ x, animated: false }]])
})

test('the current column isn’t pushed out of view, unless the user has left it', () => {
  const scrollTo = jest.fn()
  const input = { slider: 1000, item: 460, isWide: true, count: 4, onScrollEnd: jest.fn() }
  const place = new CarouselPlace(input)
  place.scroller = { scrollTo }
  const change = (before: string, after: string) => {
    place.input = { ...input, count: after.length }
    place.keepSeen([...before], [...after])
    place.followCurrent(after.indexOf('A'))
    return place.scrollOffset
  }
  expect(change('A', 'XYZA')).toBe(4 * 460 - 1000)
  // Behind another screen, nothing has been scrolled.
  place.comeBack()
  expect(scrollTo).toHaveBeenLastCalledWith({ x: 4 * 460 - 1000, animated: false })
  expect(change('XYZA', 'XYZNA')).toBe(5 * 460 - 1000)
  place.scrollOffset = 0
  expect(change('XYZNA', 'YZNA')).toBe(0)
})

test('a turned phone shows what the user has scrolled to', () => {
  const wide = { slider: 844, item: 460, isWide: true, count: 4, onScrollEnd: jest.fn() }
  const place = new CarouselPlace(wide)
  const turn = (scrollOffset: number) => {
    place.scrollOffset = scrollOffset
    place.input = { ...wide, slider: 390, item: 332, isWide: false }
    place.turnDevice(wide)
    return [place.currentIndex, wide.onScrollEnd.mock.calls.length]
  }
  expect(turn(0)).toEqual([0, 0])
  expect(turn(920)).toEqual([2, 1])
})

test('a stop on the way to a column isn’t where the columns rest, one after it is', () => {
  const scrollTo = jest.fn()
  const place = new CarouselPlace({ ...widths, isWide: false, count: 4, onScrollEnd: jest.fn() })
  place.scroller = { scrollTo }
  place.snapToNext()
  const [[{ x }]] = scrollTo.mock.calls
  place.rest(60)
  expect(place.currentIndex).toBe(1)
  expect(scrollTo).toHaveBeenLastCalledWith({ x, animated: true })
  place.rest(x)
  // A wheel takes them back.
  place.rest(60)
  expect(place.currentIndex).toBe(0)
  expect(scrollTo).toHaveBeenLastCalledWith({ x: 0, animated: true })
})

const phone = { width: 400, height: 800, isWide: false, cardWidth: 340 }
const tablet = { width: 1000, height: 800, isWide: true, cardWidth: 460 }

test.each([
  ['right on a phone', phone, { moveX: 313, dx: 86 }, 1],
  ['right, but it began there', phone, { moveX: 313, dx: 85 }, 0],
  ['left', phone, { moveX: 87, dx: -86 }, -1],
  ['right of a wide window', tablet, { moveX: 821, dx: -25 }, 1],
  ['right of it, where it was lifted', tablet, { moveX: 900, dx: 24 }, 0],
  ['middle of it', tablet, { moveX: 500, dx: 300 }, 0],
])('a card held at the %s', (_, size, move, expected) => {
  expect(findSideways({ moveY: 0, dy: 0, ...move }, size)).toBe(expected)
})

test.each([
  ['lower edge', { moveY: 625, dy: 1 }, 1],
  ['lower edge, on its way up', { moveY: 625, dy: -1 }, 0],
  ['top of the board', { moveY: 275, dy: -1 }, -1],
  ['middle', { moveY: 277, dy: -1 }, 0],
])('a card held at the %s', (_, move, expected) => {
  expect(findUpOrDown({ moveX: 0, dx: 0, ...move }, phone, 100)).toBe(expected)
})
