import { Autolinker } from 'autolinker'

/** Puts anchors around the web and mail addresses and phone numbers in markup. */
export const linkify = (text: string): string => Autolinker.link(text)

/**
 * The detector takes the reference of a character behind an address for a part of it, all but the
 * semicolon. Inside of an address, as in "/McDonald's", it is one.
 */
const freeAddresses = (markup: string): string =>
  markup
    .replace(/&#x27;(?!\w|\/|&amp;)/g, '&#39;')
    .replaceAll('&#x60;', '`')
    .replace(/&amp;(?![\w#])/g, '&')

/** Like `linkify`, for what users write to each other: addresses are shown just as they were typed. */
export const linkMessage = (markup: string): string =>
  Autolinker.link(freeAddresses(markup), {
    stripPrefix: false,
    stripTrailingSlash: false,
    className: 'autolinked-link',
  })
