import {
  formatBranchFontColor,
  getAdaptableTextColour,
  getBranchBoxTrickyBackground,
  type ThemeColorStyle,
} from './branchColours'

/** "black", "white" or "cream" for what the box counts as. */
function getGround(start: string | null, end: string | null, style?: ThemeColorStyle) {
  const item = { getFillStartColour: () => start, getFillEndColour: () => end }
  const flags = getBranchBoxTrickyBackground(item, style)
  return [
    flags.isBlackBackground && 'black',
    flags.isWhiteBackground && 'white',
    flags.isDsaBackground && 'cream',
  ].filter(Boolean)
}

test('which boxes need care with the colour of their text', () => {
  expect(getGround('#FFFFFF', '#ffffff')).toEqual(['white'])
  expect(getGround('#fff6dd', '#FFF6DD', 'dark')).toEqual(['cream'])
  expect(getGround('#000000', '#000000')).toEqual(['black'])
  expect(getGround('#FFFFFF', '#FFF6DD')).toEqual([])
  expect(getGround(null, null, 'light')).toEqual([])
  expect(getGround('transparent', 'transparent')).toEqual([])
  const styles = ['light', 'dark', 'dsa'] as const
  expect(styles.flatMap((style) => getGround('transparent', 'transparent', style))).toEqual([
    'white',
    'black',
    'cream',
  ])
})

const BLACK_RUN = 'rgb(58, 58, 60)'
const WHITE_RUN = 'rgb(255, 255, 255)'
const RED_RUN = 'rgb(181, 43, 47)'

test.each([
  // colour of the item, of the span; on no special ground, on black, white and cream
  ['black', undefined, ['white', 'white', 'black', 'black']],
  [null, undefined, ['white', 'white', 'black', 'black']],
  ['#3A3A3C', undefined, ['#3A3A3C', '#3A3A3C', '#3A3A3C', '#3A3A3C']],
  ['#3A3A3C', WHITE_RUN, [WHITE_RUN, WHITE_RUN, 'black', 'black']],
  ['#3A3A3C', BLACK_RUN, [BLACK_RUN, 'white', BLACK_RUN, BLACK_RUN]],
  ['black', RED_RUN, [RED_RUN, RED_RUN, RED_RUN, RED_RUN]],
])('text in %s with a span in %s', (colour, fill, expected) => {
  const span = { text: 'a', textProps: { fill } }
  const getColour = (...flags: [boolean, boolean, boolean]) =>
    formatBranchFontColor(span, colour, ...flags).textProps.color
  expect([
    getColour(false, false, false),
    getColour(true, false, false),
    getColour(false, true, false),
    getColour(false, false, true),
  ]).toEqual(expected)
})

test('the other properties of a span stay', () => {
  const textProps = { fontSize: 12, textDecoration: 'underline' } as const
  expect(formatBranchFontColor({ text: 'a', textProps }, 'red', true, false, false)).toEqual({
    text: 'a',
    textProps: { fontSize: 12, textDecorationLine: 'underline', color: 'red' },
  })
})

test('the text colour of most styles can be read on a dark map', () => {
  const getColour = (colour: string | null, isDark: boolean) =>
    formatBranchFontColor(
      { text: 'a', textProps: {} },
      getAdaptableTextColour(colour, isDark),
      isDark,
      !isDark,
      false,
    ).textProps.color
  expect([getColour('#3a3A3C', true), getColour('#3A3A3C', false)]).toEqual(['white', '#3A3A3C'])
  expect([getColour('#1F58B2', true), getColour(null, true)]).toEqual(['#1F58B2', 'white'])
})
