import type { RefObject } from 'react'
import { StyleSheet, Text, type TextProps } from 'react-native'
import { FOCUSES_CONTROL } from '../kit/focus/focusesControl'
import { typography } from '../kit/typography'
import type { PickerHandle } from './BasePicker'

interface PickerWordsProps extends TextProps {
  /** Has the words as its label, too. */
  picker: RefObject<PickerHandle | null>
}

/** The words before a picker. A press on them opens its list, too. */
export function PickerWords({ picker, style, ...words }: PickerWordsProps) {
  return (
    <Text
      {...FOCUSES_CONTROL}
      {...words}
      aria-hidden
      onPress={() => picker.current?.onOpenPicker()}
      style={[typography.body1, styles.words, style]}
    />
  )
}

// As high as a finger needs it.
const styles = StyleSheet.create({ words: { paddingVertical: 10 } })
