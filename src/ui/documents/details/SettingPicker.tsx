import { useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { Picker, type PickerProps } from '../../pickers/Picker'
import { DetailsRow } from './DetailsRow'

/** A setting with a few values. Its words open their list, too. */
export function SettingPicker({ label, ...picker }: PickerProps<string> & { label: string }) {
  const list = useRef<Picker<string>>(null)
  return (
    <DetailsRow label={label} onPress={() => list.current?.onOpenPicker()}>
      <View style={styles.picker}>
        <Picker ref={list} label={label} {...picker} />
      </View>
    </DetailsRow>
  )
}

const styles = StyleSheet.create({ picker: { width: 304, maxWidth: '100%' } })
