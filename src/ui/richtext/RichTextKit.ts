import { CustomInputAccessory } from './CustomInputAccessory'
import { FormattedItem } from './FormattedItem'
import { RichTextEditor, RichTextEditorContext } from './RichTextEditor'
import { RichTextInput } from './RichTextInput'
import { RichTextInputAccessory } from './RichTextInputAccessory'

/** What editors of styled text are made of. */
export const RichTextKit = {
  CustomInputAccessory,
  FormattedItem,
  RichTextEditor,
  RichTextEditorContext,
  RichTextInput,
  RichTextInputAccessory,
}
