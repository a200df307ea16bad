import { getBoxShapeMarginScale, getSvgForBoxShape } from './BoardItemShapes'

/** The box around the points of an outline, and that of its drawing. */
function measure(svg: string) {
  const outline = /d="([^"]+)Z"/.exec(svg)?.[1] ?? ''
  const points = outline.split(/[MLC]/).flatMap((part) => {
    const numbers = part.trim().split(/\s+/).map(Number)
    return part ? [numbers.slice(-2) as [number, number]] : []
  })
  const range = (axis: 0 | 1) => {
    const values = points.map((point) => point[axis])
    return [Math.min(...values), Math.max(...values)]
  }
  return { x: range(0), y: range(1), viewBox: /viewBox="0 0 ([^"]+)"/.exec(svg)?.[1] }
}

const USUAL = '180.25 138.76'

test.each([
  ['folded', [-0.1, 180.2], [0.01, 126.21], '180.2 126.5', 0.07, 0.07],
  ['rounded', [3.37, 176.89], [8.65, 130.11], USUAL, 0.15, 0.1],
  ['box', [3.73926, 196.272], [9.35068, 140.649], '200 150', 0.15, 0.15],
  ['speech-circle', [11.91, 162.37], [4.38, 130.05], USUAL, 0.23, 0.19],
  ['speech-rounded', [5.35, 174.9], [6.37, 132.39], USUAL, 0.16, 0.15],
  ['tv', [10.46, 169.79], [6, 132.76], USUAL, 0.15, 0.15],
  ['cloud', [6.07, 174.19], [4.3, 134.54], USUAL, 0.23, 0.19],
  ['heart', [3.37, 176.89], [8.65, 130.11], USUAL, 0.15, 0.15],
  [null, [3.37, 176.89], [8.65, 130.11], USUAL, 0.15, 0.15],
])('the outline %s and the place of the text in it', (shape, x, y, viewBox, v, h) => {
  expect(measure(getSvgForBoxShape(shape))).toEqual({ x, y, viewBox })
  expect(getBoxShapeMarginScale(shape)).toEqual({ v, h })
})
