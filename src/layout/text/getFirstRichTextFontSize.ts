import { getStyleRanges, isDraftContent } from '../../text/richText/draftContent'

const PREFIX = 'fontsize'

/** The size in pixels that the text begins with; the content itself when it names none. */
export function getFirstRichTextFontSize<Content>(content: Content): Content | number {
  if (!isDraftContent(content)) return content
  for (const block of content.blocks) {
    const ranges = getStyleRanges(block)
    if (ranges.length === 0) return content
    const found = ranges.find(({ style }) => style.startsWith(PREFIX))
    if (found) return Number.parseInt(found.style.slice(PREFIX.length + 1), 10)
  }
  return content
}
