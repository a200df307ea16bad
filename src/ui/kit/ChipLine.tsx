import { ScrollView, StyleSheet, View } from 'react-native'
import { Chip, type ChipProps } from './Chip'
import { space } from './tokens'

interface ChipLineProps {
  chips: readonly (ChipProps & { key: string })[]
}

/** Chips in one line, which scrolls sideways where they don't fit. */
export function ChipLine({ chips }: ChipLineProps) {
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      style={styles.area}
      contentContainerStyle={styles.line}
    >
      {chips.map(({ key, ...chip }) => (
        <View key={key} style={styles.chip}>
          <Chip kind="outlined" {...chip} />
        </View>
      ))}
    </ScrollView>
  )
}

/** A finger may miss a chip by so much; beyond the line it would press nothing. */
const AROUND = 6

const styles = StyleSheet.create({
  area: { marginVertical: -AROUND },
  // A long name leaves room for a look at the next chip.
  chip: { maxWidth: 280 },
  line: { gap: space.part, paddingVertical: AROUND },
})
