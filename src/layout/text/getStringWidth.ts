import { device } from '../../platform/device'
import { openSansMap, robotoMap, type TextStyle, TextStyles } from './advances'
import { splitGraphemes } from './splitGraphemes'

const advances = device.systemName === 'ios' ? openSansMap : robotoMap

/** At a font size of 100. What isn't in the table is taken for as wide as an "@". */
export function getAdvance(grapheme: string, style: TextStyle): number {
  const isControl = grapheme < ' '
  const row = isControl ? undefined : (advances.get(grapheme) ?? advances.get('@'))
  return row?.[TextStyles.indexOf(style)] ?? 0
}

export const toPixels = (advance: number, fontSize: number): number =>
  Math.round((advance * fontSize) / 100)

/** In whole pixels. */
export function getStringWidth(text: string, fontSize: number, style: TextStyle): number {
  let advance = 0
  for (const grapheme of splitGraphemes(text)) advance += getAdvance(grapheme, style)
  return toPixels(advance, fontSize)
}
