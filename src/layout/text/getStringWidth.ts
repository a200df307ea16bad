import { device } from '../../platform/device'
import { type Letters, openSansMap, robotoMap, type TextStyle, TextStyles } from './advances'
import { otherLetters } from './otherLetters'
import { splitGraphemes } from './splitGraphemes'

/** Texts are broken into lines by these, which never change: boxes have their heights from them. */
const wrappedLetters = device.systemName === 'ios' ? openSansMap : robotoMap

/** At a font size of 100, of what has no row: other scripts, Chinese characters and their like, emoji. */
const OTHER = 60
const SQUARE = 100
const EMOJI = 125

/** Engines don't know the newest ones yet, which have to be as wide on all devices. */
const IS_EMOJI = /[\u{1F300}-\u{1FAFF}]|\p{Emoji_Presentation}|\uFE0F/u
const IS_SQUARE =
  /[\u1100-\u11FF\u2190-\u2BFF\u2E80-\uA4CF\uAC00-\uD7A3\uF900-\uFAFF\uFF01-\uFF60\u{20000}-\u{3FFFF}]/u
/** Such as the marks that tell in which direction a text runs. */
const IS_UNSEEN = /^[\p{Cc}\p{Cf}]/u

function getOtherAdvance(grapheme: string): number {
  if (IS_SQUARE.test(grapheme)) return SQUARE
  return IS_UNSEEN.test(grapheme) ? 0 : OTHER
}

/** At a font size of 100. The letters of the keyboard have the widths that are given. */
export function getAdvance(
  grapheme: string,
  style: TextStyle,
  letters: Letters = wrappedLetters,
): number {
  const find = (letter: string) =>
    (letters.get(letter) ?? otherLetters.get(letter))?.[TextStyles.indexOf(style)]
  const advance = find(grapheme)
  if (advance !== undefined) return advance
  if (IS_EMOJI.test(grapheme)) return EMOJI
  // Accents take no room of their own.
  return find(grapheme.normalize('NFD').charAt(0)) ?? getOtherAdvance(grapheme)
}

function addAdvances(text: string, style: TextStyle, letters?: Letters): number {
  let advance = 0
  for (const grapheme of splitGraphemes(text)) advance += getAdvance(grapheme, style, letters)
  return advance
}

export const toPixels = (advance: number, fontSize: number): number =>
  Math.round((advance * fontSize) / 100)

/** In whole pixels, as texts are wrapped. */
export const getStringWidth = (text: string, fontSize: number, style: TextStyle): number =>
  toPixels(addAdvances(text, style), fontSize)

/** As wide as the text is drawn. */
export const getDrawnWidth = (text: string, fontSize: number, style: TextStyle): number =>
  (addAdvances(text, style, openSansMap) * fontSize) / 100
