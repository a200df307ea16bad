/*
 * Opens the file picker for the camera, the gallery or documents, and lists what comes back with a
 * preview and its details. All three buttons go through `pick`, which holds the result in one
 * state.
 */
import { useState } from 'react'
import { Text, View } from 'react-native'
import { FilePicker, type PickedFile } from '../../../src/ui/files/FilePicker'
import { Button } from '../../../src/ui/kit/Button'
import { Picture } from '../../../src/ui/kit/Picture'

/**
 * Passed with the camera request only; the gallery and documents are opened without options.
 */
const SMALL = { compressImageQuality: 0.7, compressImageMaxWidth: 300, compressImageMaxHeight: 300 }

/** Opens each of the device's pickers and shows what it gives. */
export function Pickers() {
  const [files, setFiles] = useState<PickedFile[] | null>(null)
  const pick = async (...request: Parameters<typeof FilePicker.select>) => {
    // Clears the earlier result while the picker is open. Null shows nothing at all, whereas an
    // empty list shows "0 picked", so the two can be told apart.
    setFiles(null)
    setFiles(await FilePicker.select(...request))
  }
  // In the details, `join` writes a missing width or height as empty text, so the separators stay
  // and each value keeps its place.
  return (
    <View style={{ padding: 16, gap: 8 }}>
      <View style={{ flexDirection: 'row', flexWrap: 'wrap', gap: 8 }}>
        <Button label="Camera" kind="outlined" onPress={() => void pick('CAMERA', SMALL)} />
        <Button label="Gallery" kind="outlined" onPress={() => void pick('IMAGE')} />
        <Button label="Documents" kind="outlined" onPress={() => void pick('DOCUMENT')} />
      </View>
      {files && <Text>{files.length} picked</Text>}
      {files?.map(({ uri, name, type, size, width, height }) => (
        <View key={uri} style={{ flexDirection: 'row', gap: 8, alignItems: 'center' }}>
          <Picture uri={uri} style={{ width: 64, height: 64 }} resizeMode="contain" />
          <Text>{[name, type, size > 0 ? 'full' : 'empty', width, height].join(' | ')}</Text>
        </View>
      ))}
    </View>
  )
}
