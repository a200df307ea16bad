import { StyleSheet, Text, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { Button } from './Button'
import { useSharedState } from './sharedState'
import { hideSnackbar, snackbarState } from './snackbar'
import { typography } from './typography'
import { useKeyboard } from './useKeyboard'
import { useTheme } from './useTheme'

/** Draws toasts and snackbars, one at a time, at the bottom of the screen. */
export function MessageHost() {
  const message = useSharedState(snackbarState)
  const { colors } = useTheme()
  const insets = useSafeAreaInsets()
  const keyboard = useKeyboard()
  if (!message) return null
  const { text, offset = 0, action } = message
  const bottom = 16 + offset + Math.max(insets.bottom, keyboard.height)
  const press = () => {
    hideSnackbar()
    action?.onPress()
  }
  return (
    <View pointerEvents="box-none" style={[styles.place, { bottom }]}>
      <View
        role="status"
        aria-live="polite"
        style={[styles.box, { backgroundColor: colors.inverseSurface }]}
      >
        <Text style={[typography.body2, styles.text, { color: colors.inverseOnSurface }]}>
          {text}
        </Text>
        {action && <Button label={action.label} color={colors.inversePrimary} onPress={press} />}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  place: { position: 'absolute', left: 16, right: 16, alignItems: 'center' },
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    maxWidth: 480,
    minHeight: 44,
    borderRadius: 12,
    paddingHorizontal: 16,
    gap: 8,
  },
  text: { flexShrink: 1, paddingVertical: 12 },
})
