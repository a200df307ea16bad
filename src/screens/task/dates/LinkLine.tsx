import { StyleSheet } from 'react-native'
import { useSinglePress } from '../../../ui/kit/press/useSinglePress'
import { Touchable } from '../../../ui/kit/Touchable'
import { radius } from '../../../ui/kit/tokens'
import { typography } from '../../../ui/kit/typography'
import { useTheme } from '../../../ui/kit/useTheme'
import { Text } from '../../../ui/widgets/Text'

interface LinkLineProps {
  text: string
  /** What screen readers say, where the text doesn't tell of which date. */
  fullLabel?: string
  onPress: () => void
}

/** A line under a date, to be pressed. */
export function LinkLine({ text, fullLabel, onPress }: LinkLineProps) {
  const { colors } = useTheme()
  const press = useSinglePress(onPress)
  return (
    <Touchable label={fullLabel} onPress={press} style={styles.line}>
      <Text style={[typography.body2, styles.text, { color: colors.onSurface }]}>{text}</Text>
    </Touchable>
  )
}

const styles = StyleSheet.create({
  line: {
    minHeight: 44,
    justifyContent: 'center',
    alignSelf: 'flex-start',
    borderRadius: radius.field,
  },
  text: { textDecorationLine: 'underline' },
})
