import type { FileSource } from './FilePicker'

export interface FilePickerDialogProps {
  isVisible?: boolean
  /** The owner then hides the dialog. */
  onSelect: (source: FileSource) => void
  onClose?: () => void
  /** Camera, gallery and documents, unless others are given. */
  types?: readonly FileSource[]
}

/** Asks where to take files from. */
export function FilePickerDialog(_: FilePickerDialogProps) {
  return null
}
