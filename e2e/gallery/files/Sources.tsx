/*
 * Shows the file picker already open with four kinds of source; selecting something has no effect.
 */
import { FilePickerDialog } from '../../../src/ui/files/FilePickerDialog'

export const Sources = () => (
  <FilePickerDialog
    isVisible
    onSelect={() => {}}
    types={['CAMERA', 'IMAGE', 'DOCUMENT', 'UNSPLASH']}
  />
)
