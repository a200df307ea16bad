import type { ViewStyle } from 'react-native'

/** The distances between things. */
export const space = {
  /** Between the lines of one thing. */
  line: 4,
  /** Between the parts of one thing. */
  part: 8,
  /** Inside small cards. */
  inside: 12,
  /** At the page's edge, in rows and dialogs, between cards and fields. */
  edge: 16,
  /** Between groups. */
  group: 24,
  /** Around what stands alone. */
  alone: 32,
} as const

/** How round corners are. Buttons, chips and avatars take half their height. */
export const radius = {
  /** Dialogs and tags. */
  dialog: 4,
  /** Fields and pictures. */
  field: 8,
  /** Cards, menus and toasts. */
  card: 12,
  sheet: 16,
} as const

export const width = {
  /** Texts, forms and lists are at most this wide. */
  text: 640,
  /** Pages of cards are at most this wide. */
  page: 1280,
  /** From here on a window has room beside things: more than a phone held upright. */
  tablet: 600,
} as const

/** Keep content in the middle of a wide window. For lists, the style of their contents. */
export const column = {
  text: { width: '100%', maxWidth: width.text, alignSelf: 'center' },
  page: { width: '100%', maxWidth: width.page, alignSelf: 'center' },
} satisfies Record<string, ViewStyle>
