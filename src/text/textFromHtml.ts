import { textFromXML } from './textFromXML'

const LINE_END = /<br\b[^<>]*>|<\/(?:address|blockquote|div|h[1-6]|li|p|pre|section|tr)>/gi

/** What a reader sees of notes, as plain text with their lines. */
export const textFromHtml = (html: string): string => textFromXML(html.replace(LINE_END, '\n'))
