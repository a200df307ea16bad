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
