import { useState } from 'react'
import { FilePicker, type FileSource, type PickedFile } from '../../../ui/files/FilePicker'
import { FilePickerDialog } from '../../../ui/files/FilePickerDialog'
import type { Photo } from '../../../ui/images/readPhotos'
import { UnsplashDialog } from '../../../ui/images/UnsplashDialog'

interface ImagePickerDialogProps {
  isVisible: boolean
  onClose: () => void
  onSelect: (source: FileSource, files: readonly (PickedFile | Photo)[]) => void
}

const SOURCES: readonly FileSource[] = ['CAMERA', 'IMAGE', 'UNSPLASH']

const OPTIONS = {
  multiple: false,
  compressImageQuality: 0.7,
  compressImageMaxWidth: 2048,
  compressImageMaxHeight: 2048,
}

/** Asks for a picture from the camera, the gallery or the web. */
export function ImagePickerDialog({ isVisible, onClose, onSelect }: ImagePickerDialogProps) {
  const [isSearching, setIsSearching] = useState(false)
  const pick = async (source: FileSource) => {
    if (source === 'UNSPLASH') {
      setIsSearching(true)
      return
    }
    const files = await FilePicker.select(source, OPTIONS)
    onClose()
    onSelect(source, files)
  }
  const closeBoth = () => {
    setIsSearching(false)
    onClose()
  }
  return (
    <>
      <FilePickerDialog
        isVisible={isVisible}
        types={SOURCES}
        onClose={onClose}
        onSelect={(source) => void pick(source)}
      />
      <UnsplashDialog
        isVisible={isSearching}
        onClose={closeBoth}
        onSelectImage={(photo) => onSelect('UNSPLASH', [photo])}
      />
    </>
  )
}
