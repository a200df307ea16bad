import { escapeMarkup } from '../../src/i18n/escapeMarkup'
import {
  type BranchBackground,
  formatBranchFontColor,
  getAdaptableTextColour,
} from '../../src/layout/text/branchColours'
import { getStringWidth } from '../../src/layout/text/getStringWidth'
import { getTextStyle, type TextSpan } from '../../src/layout/text/textProperties'
import type { PaperItemModel } from '../../src/models/maps/PaperItemModel'

/**
 * Pieces of an item's text in colours that can be seen on the background. They are as wide as the
 * layout takes them to be, whatever font there is to draw them with.
 */
export function drawSpans(
  spans: TextSpan[],
  item: PaperItemModel,
  { isBlackBackground, isWhiteBackground, isDsaBackground }: BranchBackground,
): string {
  const colour = getAdaptableTextColour(item.getTextColour(), isBlackBackground)
  const pieces = spans.map((span) => {
    const { text, textProps } = formatBranchFontColor(
      span,
      colour,
      isBlackBackground,
      isWhiteBackground,
      isDsaBackground,
    )
    const size = textProps.fontSize ?? item.getFontSize() ?? 0
    const width = getStringWidth(text, size, getTextStyle(textProps))
    return `<tspan fill="${textProps.color}" font-size="${size}" textLength="${width}" lengthAdjust="spacingAndGlyphs">${escapeMarkup(text)}</tspan>`
  })
  return pieces.join('')
}
