export type GradientStop = { offset: 0 | 1; colour: string; opacity: number }

type Colour = string | null | undefined

export const CLEAR = 'transparent'

/**
 * The two ends of a line's or a box's colours. Where one is transparent the other fades out: on its own
 * "transparent" is a clear black, and everything on the way to it would turn grey.
 */
export function getGradientStops(start: Colour, end: Colour): GradientStop[] {
  const getStop = (offset: 0 | 1, own: Colour, other: Colour): GradientStop => {
    const isClear = !own || own === CLEAR
    return { offset, colour: (isClear ? other : own) || CLEAR, opacity: isClear ? 0 : 1 }
  }
  return [getStop(0, start, end), getStop(1, end, start)]
}
