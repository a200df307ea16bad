import { StyleSheet, Text, useWindowDimensions, View } from 'react-native'
import { typography } from '../kit/typography'

interface CanvasHintProps {
  isDark?: boolean
  children: string
}

/** Tells what to do with a canvas that is still empty. */
export function CanvasHint({ isDark = false, children }: CanvasHintProps) {
  const { height } = useWindowDimensions()
  return (
    // On a phone held sideways there is less room under the middle.
    <View style={[styles.hint, { bottom: Math.min(90, height / 4 - 64) }]}>
      <Text style={[typography.body1, styles.words, isDark && styles.onDark]}>{children}</Text>
    </View>
  )
}

const styles = StyleSheet.create({
  hint: {
    position: 'absolute',
    left: 32,
    right: 32,
    alignItems: 'center',
    pointerEvents: 'none',
  },
  words: { textAlign: 'center', color: '#3c3f43' },
  onDark: { color: '#fff' },
})
