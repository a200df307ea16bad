import { CanvasCamera } from '../../../ui/canvas/CanvasCamera'
import { TurnedView } from './TurnedView'

const note = (x: number, y: number) => ({ id: `at ${y}`, x, y, width: 100, height: 100 })

const [HIGH, MIDDLE, LOW] = [note(100, 20), note(100, 350), note(100, 650)]

/** A phone that shows the board from (0, 0) to (400, 800) is turned. */
function turn(items: (typeof HIGH)[], selected: string | null = null) {
  const canvas = new CanvasCamera()
  const view = new TurnedView(canvas)
  const resize = (width: number, height: number) => view.resize({ width, height }, items, selected)
  resize(400, 800)
  canvas.scrollTo(200, 400, false, 1)
  resize(800, 400)
  return { canvas, view, resize }
}

test.each([
  ['a note that was seen above', [HIGH], null, 4],
  ['what lies nearest to the middle', [HIGH, MIDDLE, LOW], null, 200],
  ['the selected one', [HIGH, MIDDLE, LOW], HIGH.id, 4],
  ['nothing but the middle where all was out of sight', [note(900, 900)], null, 200],
])('a turned phone shows %s', (_, items, selected, top) => {
  expect(turn(items, selected).canvas.getSeen()).toMatchObject({ x: -200, y: top })
})

test('what has been selected since is brought above its tools', () => {
  const item = note(100, 470)
  const { canvas, view } = turn([item])
  view.resize({ width: 400, height: 800 }, [item], null)
  view.resize({ width: 800, height: 400 }, [item], item.id)
  expect(canvas.getSeen()).toMatchObject({ y: 296 })
})

test('a phone that is turned back shows the same as before, unless one has gone elsewhere', () => {
  const { canvas, resize } = turn([HIGH])
  resize(400, 800)
  expect(canvas.getSeen()).toMatchObject({ x: 0, y: 0 })
  resize(800, 400)
  canvas.scrollTo(200, 250, false)
  resize(400, 800)
  expect(canvas.getSeen()).toMatchObject({ x: 0, y: -150 })
})

test('a window that is pulled narrower by its edge keeps its middle', () => {
  const { canvas, resize } = turn([HIGH])
  const before = canvas.getPlace()
  for (let width = 790; width > 100; width -= 10) resize(width, 400)
  expect(canvas.getPlace()).toEqual(before)
})
