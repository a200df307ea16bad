import { StyleSheet, Text, View } from 'react-native'
import { typography } from '../../ui/kit/typography'
import { useTheme } from '../../ui/kit/useTheme'

/** A line across the page with a few words in its middle. */
export function LabelledDivider({ label }: { label: string }) {
  const { colors } = useTheme()
  const line = [styles.line, { backgroundColor: colors.line }]
  return (
    <View style={styles.row}>
      <View style={line} />
      <Text style={[typography.caption, styles.label, { color: colors.quiet }]}>{label}</Text>
      <View style={line} />
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  line: { flex: 1, height: 1 },
  label: { flexShrink: 1, textAlign: 'center', fontWeight: '600' },
})
