import type { PaperItemModel } from '../../models/maps/PaperItemModel'
import {
  type BranchBackground,
  formatBranchFontColor,
  getAdaptableTextColour,
} from '../text/branchColours'
import { getDrawnWidth } from '../text/getStringWidth'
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

export function measurePiece({ text, size, isBold, isItalic }: Piece): number {
  const fontWeight = isBold ? 'bold' : undefined
  const fontStyle = isItalic ? 'italic' : undefined
  return getDrawnWidth(text, size, getTextStyle({ fontWeight, fontStyle }))
}

export const measurePieces = (pieces: readonly Piece[]): number =>
  pieces.reduce((sum, piece) => sum + measurePiece(piece), 0)
