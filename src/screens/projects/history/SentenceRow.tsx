import { type ReactNode, type Ref, useRef } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { FOCUSES_CONTROL } from '../../../ui/kit/focus/focusesControl'
import { space } from '../../../ui/kit/tokens'
import { useTheme } from '../../../ui/kit/useTheme'
import type { PickerHandle } from '../../../ui/pickers/BasePicker'

interface SentenceRowProps {
  label: string
  renderPicker: (ref: Ref<PickerHandle>) => ReactNode
}

/** A word and the picker that goes on with the sentence. A press on either opens its list. */
export function SentenceRow({ label, renderPicker }: SentenceRowProps) {
  const { colors } = useTheme()
  const list = useRef<PickerHandle>(null)
  return (
    <View style={styles.row}>
      <Text
        {...FOCUSES_CONTROL}
        onPress={() => list.current?.onOpenPicker()}
        style={[styles.label, { color: colors.onSurface }]}
      >
        {label}
      </Text>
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
  label: { minWidth: 72, paddingVertical: 10, paddingEnd: 4, fontSize: 16 },
  picker: { flex: 1 },
})
