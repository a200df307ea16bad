import {
  arrowBarbedMark,
  arrowStandardMark,
  getDirection,
  getLocalCoordinates,
  getPieces,
  getSize,
  getVector,
} from './arrowGeometry'

const box = { x: 500, y: 300, width: 100, height: 60 }

test.each([
  ['right and down', { x: 9, y: 9 }, 'SE', [10, 10, 90, 50]],
  ['right and up', { x: 9, y: -9 }, 'NE', [10, 50, 90, 10]],
  ['left and down', { x: -9, y: 9 }, 'SW', [90, 10, 10, 50]],
  ['left and up', { x: -9, y: -9 }, 'NW', [90, 50, 10, 10]],
])('a line that leads to the %s', (_, end, direction, [fromX, fromY, toX, toY]) => {
  const vector = getVector(box, { x: 0, y: 0 }, end)
  expect(getDirection(vector)).toBe(direction)
  const line = getLocalCoordinates(getSize(vector), getDirection(vector))
  expect(line).toEqual({ fromX, fromY, toX, toY })
})

test('level and upright lines run through the middle', () => {
  const size = { width: 100, height: 20 }
  const get = (fromX: number, fromY: number, toX: number, toY: number) =>
    getDirection({ fromX, fromY, toX, toY })
  expect([get(0, 0, 0, 9), get(0, 9, 0, 0), get(0, 0, 9, 0), get(9, 0, 0, 0)].join()).toBe(
    'S,N,E,W',
  )
  expect(getLocalCoordinates(size, 'W')).toEqual({ fromX: 90, fromY: 10, toX: 10, toY: 10 })
  expect(getLocalCoordinates(size, 'S')).toEqual({ fromX: 50, fromY: 10, toX: 50, toY: 10 })
})

test('a long line is drawn in small pieces that leave nothing out', () => {
  const short = { fromX: 190, fromY: 10, toX: 10, toY: 110 }
  expect(getPieces(short)).toEqual([{ x: 0, y: 0, width: 200, height: 120 }])
  const pieces = getPieces({ fromX: 10, fromY: 2990, toX: 4990, toY: 10 })
  expect(Math.max(...pieces.flatMap(({ width, height }) => [width, height]))).toBeLessThan(300)
  for (let part = 0; part <= 1; part += 0.001) {
    const [x, y] = [10 + 4980 * part, 2990 - 2980 * part]
    const isDrawn = pieces.some(
      (piece) =>
        // With the width of the marks.
        x - 8 >= piece.x &&
        x + 8 <= piece.x + piece.width &&
        y - 8 >= piece.y &&
        y + 8 <= piece.y + piece.height,
    )
    expect([part, isDrawn]).toEqual([part, true])
  }
})

test('of a line that leads far away, only what is near the view is drawn', () => {
  const line = { fromX: 0, fromY: 0, toX: 2_000_000, toY: -1_000_000 }
  const seen = { x: 400_000, y: -201_000, width: 2000, height: 2000 }
  const pieces = getPieces(line, seen)
  expect(pieces.length).toBeLessThan(12)
  expect([pieces[0]?.x, pieces.at(-1)?.x].map((x) => Math.round((x ?? 0) / 1000))).toEqual([
    400, 402,
  ])
  const all = getPieces(line)
  expect(all).toEqual(expect.arrayContaining(pieces))
  expect(getPieces(line, { ...seen, y: 5000 })).toEqual([])
})

test('marks point away from the line at both ends', () => {
  const vector = { fromX: 10, fromY: 10, toX: 90, toY: 10 }
  const read = (points: string) =>
    points.split(' ').map((point) => point.split(',').map((value) => Math.round(Number(value))))
  const [back, side] = [18, 8]
  const end = [
    [90, 10],
    [90 - back, 10 + side],
    [90 - back, 10 - side],
  ]
  expect(read(arrowStandardMark({ vector, isEnd: true }))).toEqual(end)
  expect(read(arrowBarbedMark({ vector, isEnd: true }))).toEqual([end[1], end[0], end[2]])
  expect(read(arrowStandardMark({ vector, isEnd: false }))).toEqual([
    [10, 10],
    [10 + back, 10 - side],
    [10 + back, 10 + side],
  ])
})
