/*
 * Draws the font dialog open with `fontsize-18`; its callbacks do nothing.
 */
import { FontPickerDialog } from '../../../src/ui/richtext/FontPickerDialog'

export const SizeDialog = () => (
  <FontPickerDialog isVisible fontSize="fontsize-18" onSave={() => {}} onClose={() => {}} />
)
