import { Point } from './Point'
import { TaperedCurve } from './TaperedCurve'

test.each([
  ['right', 100],
  ['left', -100],
])('texts stand on top of a band that runs to the %s', (_, x) => {
  const curve = new TaperedCurve([new Point(0, 0), new Point(x, 0)], 30, 10)
  const line = curve.getBaseLabelCurve() ?? []
  expect([line[0], line.at(-1)]).toEqual([new Point(0, -15), new Point(x, -5)])
})
