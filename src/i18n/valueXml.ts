import { escapeMarkup } from './escapeMarkup'

/** Emphasises plain text, such as a status or a tag, inside entity markup. */
export const valueXml = (text: string | null | undefined): string =>
  `<value>${escapeMarkup(text)}</value>`
