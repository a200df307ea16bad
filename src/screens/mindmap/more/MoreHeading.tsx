import { StyleSheet, Text } from 'react-native'
import { partHeading } from '../../../ui/kit/heading'
import { space } from '../../../ui/kit/tokens'
import { typography } from '../../../ui/kit/typography'
import { useTheme } from '../../../ui/kit/useTheme'

export function MoreHeading({ text }: { text: string }) {
  const { colors } = useTheme()
  return (
    <Text {...partHeading} style={[typography.subtitle1, styles.text, { color: colors.secondary }]}>
      {text}
    </Text>
  )
}

const styles = StyleSheet.create({
  text: { flexGrow: 1, paddingHorizontal: space.edge, paddingVertical: 12, fontWeight: 'bold' },
})
