import { getStyleRanges, isDraftContent } from '../../text/richText/draftContent'
import { getPixelSize } from './textProperties'

/**
 * The size in pixels that the text begins with; the content itself when it names none. Of several, the last one
 * is drawn.
 */
export function getFirstRichTextFontSize<Content>(content: Content): Content | number {
  if (!isDraftContent(content)) return content
  for (const block of content.blocks) {
    const ranges = getStyleRanges(block)
    if (ranges.length === 0) return content
    const sizes = ranges.filter(({ style }) => getPixelSize(style) > 0)
    const start = Math.min(...sizes.map(({ offset }) => offset))
    const drawn = sizes.findLast(({ offset }) => offset === start)
    if (drawn) return getPixelSize(drawn.style)
  }
  return content
}
