export interface BoxStyle {
  /** The fill at the bottom of the box. */
  start: string
  /** The fill at its top. */
  end: string
  stroke: string
  /** Without one, the style of the map decides. */
  text?: string
}

const DARK_TEXT = 'rgba(0,0,0,0.8)'

const blend = (start: string, end: string, stroke: string, text?: string): BoxStyle => ({
  start,
  end,
  stroke,
  ...(text && { text }),
})

const plain = (fill: string, stroke: string, text?: string) => blend(fill, fill, stroke, text)

const outline = (stroke: string) => plain('transparent', stroke)

/** The colours that are offered for boxes. Other clients know them by their exact letters. */
export const boxStyles: readonly BoxStyle[] = [
  plain('#7AB4FF', '#69AAFF'),
  plain('#69D2FF', '#4DC9FF'),
  plain('#19D7CD', '#00D0C5'),
  plain('#99E06F', '#7BDA42'),
  plain('#FCC018', '#F5B500'),
  plain('#FF9F22', '#FB8E00'),
  plain('#FF7177', '#F24E54'),
  plain('#DB81CF', '#D26AC4'),
  plain('#BA9AF2', '#B088F6', DARK_TEXT),
  plain('#FFFFFF', '#FFFFFF'),
  plain('#C4C4C4', '#BABABA'),
  plain('#888888', '#767676'),

  blend('#B05EE5', '#7AB4FF', '#69AAFF'),
  blend('#00A0FF', '#5BDAFF', '#4DC9FF'),
  blend('#00DDD2', '#6DFCAE', '#00D0C5'),
  blend('#0CD3AB', '#99E06F', '#7BDA42'),
  blend('#FFDA36', '#FCA100', '#F5B500'),
  blend('#FF792B', '#FAD65F', '#FB8E00'),
  blend('#F53B83', '#FF9E33', '#F24E54'),
  blend('#F45061', '#CD4ABB', '#D26AC4'),
  blend('#40C6FC', '#A97EF3', '#B088F6'),
  blend('#D7D7D7', '#FFFFFF', '#FFFFFF', DARK_TEXT),
  blend('#959595', '#C4C4C4', '#BABABA'),
  blend('#595959', '#888888', '#767676'),

  ...['#69AAFF', '#4DC9FF', '#00D0C5', '#7BDA42', '#F5B500', '#FB8E00'].map(outline),
  ...['#F24E54', '#D26AC4', '#B088F6', 'transparent', '#BABABA', '#767676'].map(outline),
]

type Colour = string | null | undefined

/** -1 for colours of one's own. */
export const getBoxStyleIndex = (look: { start: Colour; end: Colour; stroke: Colour }): number =>
  boxStyles.findIndex(
    ({ start, end, stroke }) => start === look.start && end === look.end && stroke === look.stroke,
  )
