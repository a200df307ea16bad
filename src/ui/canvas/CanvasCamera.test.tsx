import { CanvasCamera } from './CanvasCamera'

jest.mock('react-native-reanimated', () => ({
  ...jest.requireActual('react-native-reanimated'),
  /** As on phones, where another thread keeps the values. */
  makeMutable: (value: unknown) => {
    const kept = { value }
    return {
      get value() {
        return kept.value
      },
      set value(next: unknown) {
        queueMicrotask(() => {
          kept.value = next
        })
      },
    }
  },
}))

test('a canvas is drawn where it opens, and as wide as the phone when that is turned', async () => {
  const map = new CanvasCamera()
  map.resize({ width: 400, height: 800 })
  map.scrollTo(500, 300, false, 1)
  expect(map.frame).toMatchObject({ x: 200, y: -300, width: 600, height: 1200, zoom: 1 })
  await null
  map.resize({ width: 800, height: 400 })
  expect(map.frame).toMatchObject({ x: -100, y: 0, width: 1200, height: 600 })
})

const large = { minX: -3000, maxX: 1000, minY: -50, maxY: 50 }
const small = { minX: -100, maxX: 100, minY: -50, maxY: 50 }

test.each([
  ['a large map until its end is in the middle', large, 1000],
  ['a small one to the edge of the view', small, 300],
  ['a whiteboard without end', null, 5000],
])('keys and trackpads move %s', async (_, bounds, end) => {
  const map = new CanvasCamera()
  map.resize({ width: 800, height: 400 })
  map.scrollTo(0, 0, false, 1)
  if (bounds) map.setContentDimensions(bounds)
  for (let step = 0; step < 50; step += 1) {
    await null
    map.push(100, 0)
  }
  await null
  expect(map.getPlace()).toEqual({ x: -end, y: 0, zoom: 1 })
  map.push(-100, 0)
  await null
  expect(map.getPlace().x).toBe(100 - end)
})
