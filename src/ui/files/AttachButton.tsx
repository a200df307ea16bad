import { useState } from 'react'
import { CircleIconButton } from '../buttons/CircleIconButton'
import { theme } from '../kit/theme'
import { FilePicker, type FileSource, type PickedFile } from './FilePicker'
import { FilePickerDialog } from './FilePickerDialog'

interface Props {
  /** For screen readers. */
  label: string
  disabled?: boolean
  /** Asked once a source is chosen. */
  mayAttach?: () => boolean
  onPick: (file: PickedFile) => void
}

/** Asks where to take files from, and hands them over. */
export function AttachButton({ label, disabled = false, mayAttach, onPick }: Props) {
  const [isOpen, setIsOpen] = useState(false)
  const pick = async (source: FileSource) => {
    setIsOpen(false)
    if (mayAttach?.() !== false) (await FilePicker.select(source)).forEach(onPick)
  }
  return (
    <>
      <CircleIconButton
        label={label}
        iconName="attachments"
        iconColor={theme.colors.quiet}
        disabled={disabled}
        onPress={() => setIsOpen(true)}
      />
      <FilePickerDialog isVisible={isOpen} onSelect={pick} onClose={() => setIsOpen(false)} />
    </>
  )
}
