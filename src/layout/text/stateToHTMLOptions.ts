import { RICH_TEXT_COLOURS } from '../../text/richText/richTextColours'
import type { BoxColour } from './buildRichTextSpans'
import { NAMED_SIZES } from './textProperties'

type InlineStyle = { element: string } | { style: { color: string } | { fontSize: string } }

/** How an export of rich text as HTML writes each stored style. */
export function stateToHTMLOptions(boxColour: BoxColour = false): {
  inlineStyles: Record<string, InlineStyle>
} {
  const colours: Record<string, string> = { ...RICH_TEXT_COLOURS }
  if (boxColour === 'white') colours.white = RICH_TEXT_COLOURS.black
  if (boxColour === 'black') colours.black = RICH_TEXT_COLOURS.white
  const inlineStyles: Record<string, InlineStyle> = {
    BOLD: { element: 'b' },
    ITALIC: { element: 'i' },
    UNDERLINE: { element: 'u' },
  }
  for (const [name, color] of Object.entries(colours)) inlineStyles[name] = { style: { color } }
  for (const [name, pixels] of NAMED_SIZES) {
    inlineStyles[name] = { style: { fontSize: `${pixels}px` } }
  }
  return { inlineStyles }
}
