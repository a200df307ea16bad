import { splitHtml } from './merging/htmlLines'
import { textFromXML } from './textFromXML'

const CELL_END = /<\/t[dh]>/gi

/** Within a row of a table, or code. */
const LINE_END = /<br\b[^<>]*>|<\/(?:address|blockquote|div|h[1-6]|li|p|pre|section)>/gi

/** What a reader sees of notes, as plain text with their lines. */
export const textFromHtml = (html: string): string =>
  splitHtml(html)
    // What only keeps two lists apart is no line.
    .filter((line) => line.html || line.isBare)
    .map((line) => textFromXML(line.html.replace(CELL_END, ' ').replace(LINE_END, '\n')))
    .map((text) => text.trimEnd())
    .join('\n')
