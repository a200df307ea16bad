import { StyleSheet, View } from 'react-native'
import { Picker, type PickerProps } from '../../pickers/Picker'
import { DetailsRow } from './DetailsRow'

/** A setting with a few values. */
export function SettingPicker({ label, ...picker }: PickerProps<string> & { label: string }) {
  return (
    <DetailsRow label={label}>
      <View style={styles.picker}>
        <Picker label={label} {...picker} />
      </View>
    </DetailsRow>
  )
}

const styles = StyleSheet.create({ picker: { width: 304, maxWidth: '100%' } })
