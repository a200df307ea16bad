import { animate, type Moving, type Point } from './lottie'

/** The colours of the family: two blues and their tints, with soft accents. */
export const PALETTE = {
  blue: '#0d84f6',
  deep: '#0870d4',
  sky: '#a9d6ff',
  mist: '#cfe5fd',
  haze: '#eaf3fe',
  white: '#ffffff',
  green: '#83ce52',
  amber: '#f7b955',
}

const still = (k: unknown) => ({ a: 0, k })

function colourOf(hex: string): object {
  const part = (from: number) => Number((parseInt(hex.slice(from, from + 2), 16) / 255).toFixed(3))
  return still([part(1), part(3), part(5), 1])
}

const PLACE = {
  ty: 'tr',
  p: still([0, 0]),
  a: still([0, 0]),
  s: still([100, 100]),
  r: still(0),
  o: still(100),
  sk: still(0),
  sa: still(0),
}

const group = (...it: object[]) => ({ ty: 'gr', it: [...it, PLACE] })
const fill = (colour: string) => ({ ty: 'fl', c: colourOf(colour), o: still(100), r: 1 })

/** A box with round corners, its middle at `at`. */
export function box(
  width: number,
  height: number,
  round: number,
  colour: string,
  at: Point = [0, 0],
) {
  const shape = { ty: 'rc', d: 1, p: still(at), s: still([width, height]), r: still(round) }
  return group(shape, fill(colour))
}

export function disc(diameter: number, colour: string, at: Point = [0, 0]) {
  const shape = { ty: 'el', d: 1, p: still(at), s: still([diameter, diameter]) }
  return group(shape, fill(colour))
}

interface LineOptions {
  width: number
  colour: string
  /** Where the line leaves each point, and where it comes from, seen from there. */
  leave?: readonly Point[]
  enter?: readonly Point[]
  /** How much of it is there, in parts of a hundred. */
  drawn?: Moving<number>
}

/** A line through some points, straight unless told otherwise. */
export function line(points: readonly Point[], options: LineOptions) {
  const { width, colour, leave, enter, drawn = 100 } = options
  const straight = points.map(() => [0, 0])
  const path = { c: false, v: points, o: leave ?? straight, i: enter ?? straight }
  const stroke = { ty: 'st', c: colourOf(colour), o: still(100), w: still(width), lc: 2, lj: 2 }
  const trim = { ty: 'tm', s: still(0), e: animate(drawn, (each) => [each]), o: still(0), m: 1 }
  return group({ ty: 'sh', ks: still(path) }, ...(drawn === 100 ? [] : [trim]), stroke)
}

/** A tick in a green disc. */
export const tick = (at: Point = [0, 0]) => [
  line(
    [
      [at[0] - 4, at[1]],
      [at[0] - 1, at[1] + 3],
      [at[0] + 4.5, at[1] - 3.5],
    ],
    { width: 2.5, colour: PALETTE.white },
  ),
  disc(20, PALETTE.green, at),
]

/** Head and shoulders in a disc. */
export const person = (ground: string, figure: string = PALETTE.white) => [
  disc(13, figure, [0, -6]),
  box(24, 12, 6, figure, [0, 9]),
  disc(46, ground),
]

/** A task: a white card with a line of text and a mark. */
export const task = (width: number, mark: string) => [
  disc(8, mark, [12 - width / 2, 0]),
  box(width - 34, 5, 2.5, PALETTE.sky, [6, 0]),
  box(width, 26, 7, PALETTE.white),
]

/** A speech bubble with lines of text, its tail at the left or the right. */
export function bubble(
  lines: readonly number[],
  { tail, ground, text }: { tail: 'left' | 'right'; ground: string; text: string },
) {
  const [width, height] = [Math.max(...lines) + 32, lines.length * 14 + 18]
  const side = tail === 'left' ? -1 : 1
  const texts = lines.map((length, index) =>
    box(length, 6, 3, text, [(length - width) / 2 + 16, index * 14 - (lines.length - 1) * 7]),
  )
  const corner = box(20, 20, 4, ground, [side * (width / 2 - 10), height / 2 - 10])
  return [...texts, corner, box(width, height, 16, ground)]
}
