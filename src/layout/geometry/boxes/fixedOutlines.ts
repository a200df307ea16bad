type Draw = (width: number, height: number) => string

const CORNER = 16

export const drawRounded: Draw = (w, h) => {
  const [r, right, bottom] = [CORNER, w - CORNER, h - CORNER]
  const arc = `A ${r},${r} 0 0 1`
  const top = `M ${r} 0 L ${right},0 ${arc} ${w},${r} L ${w},${bottom}`
  return `${top} ${arc} ${right},${h} L ${r},${h} ${arc} 0,${bottom} L 0,${r} ${arc} ${r},0 Z`
}

const drawBulge: Draw = (w, h) => {
  const [a, b, c, d] = [w / 6, (w / 6) * 5, h / 6, (h / 6) * 5]
  const top = `M 6 8 C ${a} -3 ${b} -3 ${w - 6} 8 C ${w + 2} ${c} ${w + 2} ${d} ${w - 6} ${h - 8}`
  return `${top} C ${b} ${h + 3} ${a} ${h + 3} 6 ${h - 8} C -2 ${d} -2 ${c} 6 8 Z`
}

const drawDisc: Draw = (w, h) =>
  `M 0 8 C 0 -3.5 ${w} -3.5 ${w} 8 L ${w} ${h - 8} C ${w} ${h + 3.5} 0 ${h + 3.5} 0 ${h - 8} Z`

const drawTilted: Draw = (w, h) => {
  const arc = 'A 7,7 0 0 1'
  const top = `M 7 5 L ${w - 9},0 ${arc} ${w - 2},7 L ${w},${h - 12} ${arc} ${w - 7},${h - 5}`
  return `${top} L 9,${h} ${arc} 2,${h - 7} L 0,12 ${arc} 7,5 Z`
}

const drawBrackets: Draw = (w, h) =>
  [
    `M 15 0 L ${w - 15} 0`,
    `C ${w + 5} 20, ${w + 5} ${h - 20}, ${w - 15} ${h}`,
    `L 15 ${h}`,
    `C -5 ${h - 20}, -5 20, 15 0`,
    'Z',
  ].join('\n        ')

const drawCurlyBrackets: Draw = (w, h) => {
  const [middle, above, below] = [h / 2, h / 2 - 2.5, h / 2 + 2.5]
  const right = `C ${w} 0 ${w - 12.5} ${above} ${w} ${middle} C ${w - 12.5} ${below} ${w} ${h} ${w - 10} ${h}`
  const left = `C 0 ${h} 12.5 ${below} 0 ${middle} C 12.5 ${above} 0 0 10 0`
  return `M 10 0 L ${w - 10} 0 ${right} L 10 ${h} ${left} Z`
}

const drawMathBrackets: Draw = (w, h) =>
  `M 10 0 L ${w - 10} 0 L ${w} ${h / 2} L ${w - 10} ${h} L 10 ${h} L 0 ${h / 2} L 10 0 Z`

const drawStadium: Draw = (w, h) => {
  const r = Math.min(w, h) / 2
  const arc = `A ${r},${r} 0 0 1`
  if (h > w) {
    const right = `M ${r},0 ${arc} ${w},${r} L ${w},${h - r} ${arc} ${w / 2},${h}`
    return `${right} ${arc} 0,${h - r} L 0,${r} ${arc} ${w / 2},0 z`
  }
  const right = `M ${r},0 L ${w - r},0 ${arc} ${w},${h / 2} ${arc} ${w - r},${h}`
  return `${right} L ${r},${h} ${arc} 0,${h / 2} ${arc} ${r},0 z`
}

/** Outlines made of the same commands at every size, by box shape. */
export const fixedOutlines: ReadonlyMap<string, Draw> = new Map([
  ['box', (w, h) => `M 0 0 L ${w},0 L ${w},${h} L 0,${h} z`],
  ['rounded', drawRounded],
  ['stadium', drawStadium],
  ['bulge', drawBulge],
  ['disc', drawDisc],
  ['tilted', drawTilted],
  ['brackets', drawBrackets],
  ['curlyBrackets', drawCurlyBrackets],
  ['mathBrackets', drawMathBrackets],
])
