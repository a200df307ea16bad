import type { PaperItemModel } from '../../models/maps/PaperItemModel'
import { openSansMap, TextStyles } from '../text/advances'
import {
  type BranchBackground,
  formatBranchFontColor,
  getAdaptableTextColour,
} from '../text/branchColours'
import { splitGraphemes } from '../text/splitGraphemes'
import { getTextStyle, type TextSpan } from '../text/textProperties'
import { makeReadable } from './contrast'
import type { Piece } from './types'

/** What a text stands on. Where a box has two colours, it has to be read on both. */
export type TextGround = BranchBackground & { colours: readonly string[] }

const USUAL_SIZE = 18

/** Letters from this size on are read with less contrast. A map opens at half of its size. */
const LARGE_SIZE = 48
const LARGE_BOLD_SIZE = 36
const CONTRAST = 4.5
const LARGE_CONTRAST = 3

/** The pieces of an item's text, in colours that can be read. */
export function drawPieces(spans: TextSpan[], item: PaperItemModel, ground: TextGround): Piece[] {
  const { isBlackBackground, isWhiteBackground, isDsaBackground, colours } = ground
  const usual = getAdaptableTextColour(item.getTextColour() ?? 'black', isBlackBackground)
  return spans.map((span) => {
    const { text, textProps } = formatBranchFontColor(
      span,
      usual,
      isBlackBackground,
      isWhiteBackground,
      isDsaBackground,
    )
    const size = textProps.fontSize ?? (item.getFontSize() || USUAL_SIZE)
    const isBold = textProps.fontWeight === 'bold'
    const isLarge = size >= (isBold ? LARGE_BOLD_SIZE : LARGE_SIZE)
    return {
      text,
      colour: makeReadable(textProps.color, colours, isLarge ? LARGE_CONTRAST : CONTRAST),
      size,
      isBold,
      isItalic: textProps.fontStyle === 'italic',
      isUnderlined: textProps.textDecorationLine === 'underline',
    }
  })
}

/** Of letters that the table of widths lacks, at a font size of 100: those from Hangul on are square. */
const SQUARE = 100
const OTHER = 60
const FIRST_SQUARE = 0x1100
const PUNCTUATION = /[\u1E00-\u206F]/

function getAdvance(grapheme: string, column: number): number {
  // Accents take no room of their own.
  const letter = grapheme.normalize('NFD').charAt(0)
  const isSquare = (grapheme.codePointAt(0) ?? 0) >= FIRST_SQUARE && !PUNCTUATION.test(letter)
  return openSansMap.get(letter)?.[column] ?? (isSquare ? SQUARE : OTHER)
}

/** As wide as it is drawn. Texts are wrapped by widths that all members' devices agree on. */
export function measurePiece({ text, size, isBold, isItalic }: Piece): number {
  const fontWeight = isBold ? 'bold' : undefined
  const fontStyle = isItalic ? 'italic' : undefined
  const column = TextStyles.indexOf(getTextStyle({ fontWeight, fontStyle }))
  let advance = 0
  for (const grapheme of splitGraphemes(text)) advance += getAdvance(grapheme, column)
  return (advance * size) / 100
}

export const measurePieces = (pieces: readonly Piece[]): number =>
  pieces.reduce((sum, piece) => sum + measurePiece(piece), 0)
