import type { TextKey } from '../../i18n/tables'
import type { RichTextColour } from '../../text/richText/richTextColours'

/** What screen readers call the colours. */
export const COLOUR_LABELS: Record<RichTextColour, TextKey> = {
  darkblue: 'Dark blue',
  blue: 'Blue',
  cyan: 'Cyan',
  green: 'Green',
  orange: 'Orange',
  brown: 'Brown',
  red: 'Red',
  pink: 'Pink',
  purple: 'Purple',
  white: 'White',
  grey: 'Gray',
  black: 'Black',
}
