import { type ReactNode, type Ref, useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { space } from '../../../ui/kit/tokens'
import type { PickerHandle } from '../../../ui/pickers/BasePicker'
import { PickerWords } from '../../../ui/pickers/PickerWords'

interface SentenceRowProps {
  label: string
  renderPicker: (ref: Ref<PickerHandle>) => ReactNode
}

/** A word and the picker that goes on with the sentence. A press on either opens its list. */
export function SentenceRow({ label, renderPicker }: SentenceRowProps) {
  const list = useRef<PickerHandle>(null)
  return (
    <View style={styles.row}>
      <PickerWords picker={list} style={styles.label}>
        {label}
      </PickerWords>
      <View style={styles.picker}>{renderPicker(list)}</View>
    </View>
  )
}

const styles = StyleSheet.create({
  row: {
    flexGrow: 1,
    flexBasis: 280,
    flexDirection: 'row',
    alignItems: 'center',
    height: 44,
    paddingHorizontal: space.edge,
  },
  label: { minWidth: 72, paddingEnd: 4 },
  picker: { flex: 1 },
})
