import { ListLayout } from './ListLayout'

const ROW = 50

test('the place below a row is found where the list has moved it', () => {
  const layout = new ListLayout()
  layout.edges = { left: 0, top: 0, right: 400, bottom: 600 }
  let moved = 0
  for (let index = 0; index < 20; index += 1) {
    const frame = { x: 0, y: index * ROW, width: 400, height: ROW }
    const getBoundingClientRect = () => {
      const top = frame.y + moved
      return { left: 0, top, right: 400, bottom: top + ROW }
    }
    const place = { cellKey: '', columnIndex: 0, sectionIndex: null, index }
    const event = { nativeEvent: { layout: frame } } as never
    layout.cells.record({ ...place, event, view: { getBoundingClientRect } as never })
  }
  const column = { sections: [{ data: Array.from({ length: 18 }, (_, id) => ({ id: `${id}` })) }] }
  const find = (top: number) => layout.findPlaceUnder(column, 0, top, null)?.item
  expect(find(10 * ROW)).toBe(9)
  // The list drew rows above that are lower than it had thought.
  moved = -3 * ROW
  expect(find(10 * ROW)).toBe(12)
  expect(find(2 * ROW)).toBe(4)
})
