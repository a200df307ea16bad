import type { Translate } from '../../i18n/lookup'
import type { EditorTexts } from './page/editorData'

/** The editor's page has no translations of its own. */
export const getEditorTexts = (t: Translate): EditorTexts => ({
  notes: t('Notes'),
  tools: t('Formatting'),
  undo: t('Undo'),
  redo: t('Redo'),
  heading: t('Heading'),
  bold: t('Bold'),
  italic: t('Italic'),
  underline: t('Underline'),
  strikeThrough: t('Strikethrough'),
  insertUnorderedList: t('Bulleted list'),
  insertOrderedList: t('Numbered list'),
  outdent: t('Decrease indent'),
  indent: t('Increase indent'),
  link: t('Link'),
  unlink: t('Remove link'),
  picture: t('Image'),
  address: t('Web address'),
  noAddress: t('Enter a web address or an email address.'),
  ok: t('OK'),
  sending: t('Sending the image…'),
  refused: t('This image is too large, or of a kind that notes can’t hold.'),
  failed: t('The image could not be sent. Check your connection and add it again.'),
})
