export interface CategoryStyle {
  start: string
  end: string
  stroke: string
}

const STROKES = [
  '#169AFF',
  '#4DC9FF',
  '#00D0C5',
  '#7BDA42',
  '#F5B500',
  '#FB8E00',
  '#F24E54',
  '#D26AC4',
  '#B088F6',
  '#BABABA',
  '#767676',
  '#383838',
]

/** Light tones of the same colours. */
const FILLS = [
  '#a1d6ff',
  '#b7e9ff',
  '#99ece8',
  '#caf0b3',
  '#fbe199',
  '#fdd299',
  '#fab8ba',
  '#edc3e7',
  '#dfcffb',
  '#e3e3e3',
  '#c8c8c8',
  '#afafaf',
]

/**
 * The looks that a category of a mind map can have: outlines, then the same ones filled. Other clients
 * know them by these exact values.
 */
export const categoryStyles: readonly CategoryStyle[] = [
  ...STROKES.map((stroke) => ({ start: 'transparent', end: 'transparent', stroke })),
  ...STROKES.map((stroke, place) => {
    const fill = FILLS[place] as string
    return { start: fill, end: fill, stroke }
  }),
]

/** Minus one for colours that are none of them. */
export const getCategoryStyleIndex = ({ start, end, stroke }: CategoryStyle): number =>
  categoryStyles.findIndex(
    (each) => each.start === start && each.end === end && each.stroke === stroke,
  )
