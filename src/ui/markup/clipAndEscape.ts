import { escapeMarkup } from '../../i18n/escapeMarkup'
import { clipText } from '../../text/clipText'

type Options = {
  text: string
  maxLength?: number
  /** Keeps the full text as the title of a clipped one. */
  wrapInSpan?: boolean
}

/** Gives plain text as markup, clipped where it is too long. */
export function clipAndEscape({ text, maxLength, wrapInSpan = false }: Options): string {
  const clipped = maxLength ? clipText(text, maxLength) : text
  const markup = escapeMarkup(clipped)
  return wrapInSpan && clipped !== text
    ? `<span title="${escapeMarkup(text)}">${markup}</span>`
    : markup
}
