import { getMapEdgeSpeed } from './getMapEdgeSpeed'

test.each([
  ['was taken there', 770, 770, 0],
  ['is moved on towards the edge', 770, 798, 0.9],
  ['is brought there', 400, 800, 1.8],
])('a map below a branch near its lower edge that %s', (_, from, to, speed) => {
  const [start, finger] = [from, to].map((y) => ({ x: 200, y }))
  const view = { width: 400, height: 800 }
  expect(getMapEdgeSpeed({ finger, start, view, zoom: 0.5 })).toEqual({ x: 0, y: speed })
})
