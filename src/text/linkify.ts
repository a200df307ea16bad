import { Autolinker } from 'autolinker'

/** Puts anchors around the web and mail addresses and phone numbers in markup. */
export const linkify = (text: string): string => Autolinker.link(text)

/** The same for what users write to each other: addresses are shown just as they were typed. */
export const linkMessage = (markup: string): string =>
  Autolinker.link(markup, {
    stripPrefix: false,
    stripTrailingSlash: false,
    className: 'autolinked-link',
  })
