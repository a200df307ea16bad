import { type StyleProp, StyleSheet, Text, type TextStyle, View } from 'react-native'
import { pickerStyles } from './pickerStyles'

interface PickerLabelProps {
  text: string
  style?: StyleProp<TextStyle>
  /** Tells that nothing is chosen. */
  isPlaceholder?: boolean
  /** Half as high, with smaller letters. */
  small?: boolean
}

/** The text of a closed row, in one line. */
export function PickerLabel({ text, style, isPlaceholder, small = false }: PickerLabelProps) {
  const { smallItemLabel, itemLabel, itemPlaceholder } = pickerStyles
  return (
    <View style={[styles.row, { height: small ? 20 : 40 }]}>
      <Text
        numberOfLines={1}
        style={[
          isPlaceholder ? itemPlaceholder : itemLabel,
          small && { fontSize: smallItemLabel.fontSize },
          style,
        ]}
      >
        {text}
      </Text>
    </View>
  )
}

const styles = StyleSheet.create({ row: { justifyContent: 'center', flexShrink: 1 } })
