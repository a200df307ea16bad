import { useState } from 'react'
import { useTranslation } from '../../i18n/useTranslation'
import { CircleIconButton } from '../buttons/CircleIconButton'
import { FilePicker, type FileSource, type PickedFile } from '../files/FilePicker'
import { FilePickerDialog } from '../files/FilePickerDialog'
import { theme } from '../kit/theme'

interface Props {
  disabled: boolean
  /** Asked once a source is chosen. */
  mayAttach: () => boolean
  onPick: (file: PickedFile) => void
}

/** Asks where to take files from, and hands them over. */
export function AttachButton({ disabled, mayAttach, onPick }: Props) {
  const { t } = useTranslation()
  const [isOpen, setIsOpen] = useState(false)
  const pick = async (source: FileSource) => {
    setIsOpen(false)
    if (mayAttach()) (await FilePicker.select(source)).forEach(onPick)
  }
  return (
    <>
      <CircleIconButton
        label={t('Add files to the comment')}
        iconName="attachments"
        iconColor={theme.colors.quiet}
        disabled={disabled}
        onPress={() => setIsOpen(true)}
      />
      <FilePickerDialog isVisible={isOpen} onSelect={pick} onClose={() => setIsOpen(false)} />
    </>
  )
}
