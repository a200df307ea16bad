import type { TextStyle } from 'react-native'
import { RICH_TEXT_COLOURS } from '../../text/richText/richTextColours'

const LOOKS: Partial<Record<string, TextStyle>> = {
  bold: { fontWeight: 'bold' },
  italic: { fontStyle: 'italic' },
  underline: { textDecorationLine: 'underline' },
  ...Object.fromEntries(
    Object.entries(RICH_TEXT_COLOURS).map(([name, color]) => [name, { color }]),
  ),
}

/** What the text stands on, where one of the colours couldn't be seen. */
export interface TextGround {
  isBlackBackground?: boolean
  isWhiteBackground?: boolean
  isDsaBackground?: boolean
}

function showOn(ground: TextGround, name: string): string {
  if (ground.isBlackBackground && name === 'black') return 'white'
  if ((ground.isWhiteBackground || ground.isDsaBackground) && name === 'white') return 'black'
  return name
}

function getLook(name: string): TextStyle | undefined {
  const size = /^fontsize-(\d+)/.exec(name)?.[1]
  if (size) return { fontSize: Number(size) }
  return Object.hasOwn(LOOKS, name) ? LOOKS[name] : undefined
}

/**
 * How a run looks. Of two colours or two sizes the later one is drawn. Stored texts may name a style thousands of
 * times, and each is worked out once.
 */
export function getRunStyle(styles: readonly string[], ground: TextGround): TextStyle {
  const latestFirst = new Set(styles.toReversed())
  const looks = [...latestFirst].reverse().map((name) => getLook(showOn(ground, name)))
  return Object.assign({}, ...looks)
}
