import { escapeMarkup } from '../../src/i18n/escapeMarkup'
import {
  type BranchBackground,
  formatBranchFontColor,
  getAdaptableTextColour,
} from '../../src/layout/text/branchColours'
import type { TextSpan } from '../../src/layout/text/textProperties'
import type { PaperItemModel } from '../../src/models/maps/PaperItemModel'

/** Pieces of an item's text in colours that can be seen on the background. */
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
    const { color, fontWeight = 'normal', fontStyle = 'normal' } = textProps
    return `<tspan fill="${color}" font-size="${size}" font-weight="${fontWeight}" font-style="${fontStyle}">${escapeMarkup(text)}</tspan>`
  })
  return pieces.join('')
}
