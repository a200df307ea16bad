export interface ConnectorStyle {
  start: string
  end: string
  /** The edge of its swatch. */
  stroke: string
}

const blend = (start: string, end: string, stroke: string): ConnectorStyle => ({
  start,
  end,
  stroke,
})

const plain = (colour: string, stroke: string) => blend(colour, colour, stroke)

const fadeIn = (end: string, stroke: string) => blend('transparent', end, stroke)

/** The colours that are offered for lines. Other clients know them by their exact letters. */
export const connectorStyles: readonly ConnectorStyle[] = [
  plain('#7AB4FF', '#69AAFF'),
  plain('#69D2FF', '#4DC9FF'),
  plain('#19D7CD', '#00D0C5'),
  plain('#99E06F', '#7BDA42'),
  plain('#FCC018', '#F5B500'),
  plain('#FF9F22', '#FB8E00'),
  plain('#FF7177', '#F24E54'),
  plain('#DB81CF', '#D26AC4'),
  plain('#BA9AF2', '#B088F6'),
  plain('#FFFFFF', '#FFFFFF'),
  plain('#C4C4C4', '#BABABA'),
  plain('#3C3F43', '#767676'),

  blend('#B05EE5', '#7AB4FF', '#69AAFF'),
  blend('#00A0FF', '#5BDAFF', '#4DC9FF'),
  blend('#00DDD2', '#6DFCAE', '#00D0C5'),
  blend('#0CD3AB', '#99E06F', '#7BDA42'),
  blend('#FFDA36', '#FCA100', '#F5B500'),
  blend('#FF792B', '#FAD65F', '#FB8E00'),
  blend('#F53B83', '#FF9E33', '#F24E54'),
  blend('#F45061', '#CD4ABB', '#D26AC4'),
  blend('#40C6FC', '#A97EF3', '#B088F6'),
  blend('#FFFFFF', '#D7D7D7', '#FFFFFF'),
  blend('#959595', '#C4C4C4', '#BABABA'),
  blend('#595959', '#3C3F43', '#767676'),

  fadeIn('#7AB4FF', '#69AAFF'),
  fadeIn('#69D2FF', '#4DC9FF'),
  fadeIn('#19D7CD', '#00D0C5'),
  fadeIn('#99E06F', '#7BDA42'),
  fadeIn('#FCC018', '#F5B500'),
  fadeIn('#FF9F22', '#FB8E00'),
  fadeIn('#FF7177', '#F24E54'),
  fadeIn('#DB81CF', '#D26AC4'),
  fadeIn('#BA9AF2', '#B088F6'),
  fadeIn('#BABABA', '#BABABA'),
  fadeIn('#767676', '#767676'),
  fadeIn('#3C3F43', '#383838'),
]

type Colour = string | null | undefined

/** -1 for colours of one's own. */
export const getConnectorStyleIndex = (look: { start: Colour; end: Colour }): number =>
  connectorStyles.findIndex(({ start, end }) => start === look.start && end === look.end)
