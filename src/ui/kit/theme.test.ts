import { theme } from './theme'

type Colour = keyof typeof theme.colors

/** How much light a colour gives, from 0 to 1, as the rules for readable pages reckon it. */
function luminance(colour: Colour): number {
  const [red = 0, green = 0, blue = 0] = [1, 3, 5].map((start) => {
    const share = Number.parseInt(theme.colors[colour].slice(start, start + 2), 16) / 255
    return share <= 0.03928 ? share / 12.92 : ((share + 0.055) / 1.055) ** 2.4
  })
  return 0.2126 * red + 0.7152 * green + 0.0722 * blue
}

function contrast(one: Colour, other: Colour): number {
  const [low = 0, high = 0] = [luminance(one), luminance(other)].sort((a, b) => a - b)
  return (high + 0.05) / (low + 0.05)
}

const SMALL_TEXT = 4.5
const LARGE_TEXT_AND_SIGNS = 3

test.each<[Colour, Colour[], number]>([
  ['onSurface', ['surface', 'tint', 'error'], SMALL_TEXT],
  ['quiet', ['surface', 'tint'], SMALL_TEXT],
  ['primaryVariant', ['surface'], SMALL_TEXT],
  ['secondary', ['surface', 'tint'], SMALL_TEXT],
  ['problem', ['surface', 'tint'], SMALL_TEXT],
  ['onPrimary', ['primaryVariant', 'problem'], SMALL_TEXT],
  ['inverseOnSurface', ['inverseSurface'], SMALL_TEXT],
  ['inversePrimary', ['inverseSurface'], SMALL_TEXT],
  ['primary', ['surface', 'tint', 'onPrimary'], LARGE_TEXT_AND_SIGNS],
  ['outline', ['surface'], LARGE_TEXT_AND_SIGNS],
])('%s can be told from %j', (colour, grounds, least) => {
  for (const ground of grounds) expect(contrast(colour, ground)).toBeGreaterThanOrEqual(least)
})
