import { StyleSheet, Text, View } from 'react-native'
import { space } from '../../../../ui/kit/tokens'
import { typography } from '../../../../ui/kit/typography'
import { useTheme } from '../../../../ui/kit/useTheme'

/** One line on the state of a map, as wide as the screen. */
export function PaperNotice({ message }: { message: string }) {
  const { colors } = useTheme()
  return (
    <View
      role="status"
      style={[styles.strip, { backgroundColor: colors.surface, borderTopColor: colors.line }]}
    >
      <Text style={[typography.body2, { color: colors.onSurface }]}>{message}</Text>
    </View>
  )
}

const styles = StyleSheet.create({
  strip: {
    paddingVertical: space.part,
    paddingHorizontal: space.edge,
    borderTopWidth: StyleSheet.hairlineWidth,
  },
})
