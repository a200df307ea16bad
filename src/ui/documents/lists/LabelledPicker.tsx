import { StyleSheet, Text, View } from 'react-native'
import { space } from '../../kit/tokens'
import { typography } from '../../kit/typography'
import { useTheme } from '../../kit/useTheme'
import { Picker, type PickerProps } from '../../pickers/Picker'

/** A picker as high as the bar, which leaves room for its label over the choice. */
export function LabelledPicker<Value>({ label, ...picker }: PickerProps<Value>) {
  const { colors } = useTheme()
  return (
    <View style={styles.picker}>
      <Text aria-hidden numberOfLines={1} style={[typography.caption, { color: colors.quiet }]}>
        {label}
      </Text>
      <View style={styles.choice}>
        <Picker label={label} {...picker} />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  picker: { minHeight: 56, paddingTop: space.line },
  // The row has room above its words.
  choice: { marginTop: -space.part },
})
