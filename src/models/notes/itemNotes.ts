import { escapeMarkup } from '../../i18n/escapeMarkup'
import { nl2br } from '../../text/nl2br'

const ZERO_WIDTH_SPACE = '\u200B'

/** Whether there is anything to read; editors leave a lone zero-width space in an empty text. */
export function hasContent(text: string | null | undefined): boolean {
  const content = text?.trim()
  return !!content && content !== ZERO_WIDTH_SPACE
}

/**
 * The notes of a branch or whiteboard item as HTML. Older versions kept a description instead, of which only
 * the text is taken, so that nothing in it can act as markup.
 */
export function getHtmlNotes(html: string | null, description: string): string {
  return html ?? nl2br(escapeMarkup(description))
}
