export interface Widths {
  /** Of what is seen of the columns. */
  slider: number
  /** Of a column. */
  item: number
}

/** A swipe: where the columns were when it began, and are now. */
export interface Swipe {
  from: number
  to: number
}

/** How far the middle may be beside a column and still count as on it. */
const TOLERANCE = 20
/** A swipe of more than this turns to the next column. */
const TURN = 50

const clampIndex = (index: number, count: number) => Math.max(0, Math.min(index, count - 1))

/** Each column is followed by a gap of one. */
const findStart = (index: number, { item }: Widths): number => index * (item + 1)

/** Where the columns are scrolled to when one is shown in the middle, as far as their ends let it. */
export function findOffset(index: number, count: number, widths: Widths): number {
  const offset = findStart(index, widths) - (widths.slider - widths.item) / 2 + 8
  return Math.max(0, Math.min(offset, count * widths.item - widths.slider))
}

/** The column in the middle. */
export function findActive(offset: number, count: number, widths: Widths): number {
  const middle = offset + widths.item / 2
  for (let index = 0; index < count; index += 1) {
    const start = findStart(index, widths)
    if (middle + TOLERANCE >= start && middle - TOLERANCE <= start + widths.item) return index
  }
  return middle < 0 ? 0 : clampIndex(count - 1, count)
}

/** The column to which a swipe turns. */
export function findTurned({ from, to }: Swipe, count: number, widths: Widths): number {
  const [before, after] = [findActive(from, count, widths), findActive(to, count, widths)]
  if (before !== after) return after
  const way = to - from
  return clampIndex(before + (way > TURN ? 1 : way < -TURN ? -1 : 0), count)
}

export function isWhollySeen(index: number, offset: number, { item, slider }: Widths): boolean {
  // Where several are seen, no gap is drawn between them.
  const start = index * item
  return start >= offset - 1 && start + item <= offset + slider + 1
}
