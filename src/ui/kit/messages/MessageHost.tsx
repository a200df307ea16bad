import { useEffect } from 'react'
import { StyleSheet, Text } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { Button } from '../Button'
import { FadeInView, FadeOutView } from '../motion/fading'
import { announce } from '../screen/announce'
import { useSharedState } from '../sharedState'
import { radius } from '../tokens'
import { typography } from '../typography'
import { useTheme } from '../useTheme'
import { useKeyboard } from '../window/useKeyboard'
import { hideSnackbar, type SnackbarOptions, snackbarState } from './snackbar'

/** Draws toasts and snackbars, one at a time, at the bottom of the screen. */
export function MessageHost() {
  const message = useSharedState(snackbarState)
  return message && <ShownMessage {...message} />
}

/** Stands at the bottom of the screen, above the keyboard. */
function ShownMessage({ text, offset = 0, action }: SnackbarOptions) {
  const { colors, durations } = useTheme()
  const insets = useSafeAreaInsets()
  const keyboard = useKeyboard()
  useEffect(() => announce(text), [text])
  const bottom = 16 + offset + Math.max(insets.bottom, keyboard.height)
  const press = () => {
    hideSnackbar()
    action?.onPress()
  }
  return (
    <FadeOutView
      duration={durations.layer}
      pointerEvents="box-none"
      style={[styles.place, { bottom }]}
    >
      <FadeInView
        duration={durations.layer}
        role="status"
        aria-live="off"
        style={[styles.box, { backgroundColor: colors.inverseSurface }]}
      >
        <Text style={[typography.body2, styles.text, { color: colors.inverseOnSurface }]}>
          {text}
        </Text>
        {action && <Button label={action.label} color={colors.inversePrimary} onPress={press} />}
      </FadeInView>
    </FadeOutView>
  )
}

const styles = StyleSheet.create({
  place: { position: 'absolute', left: 16, right: 16, alignItems: 'center' },
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    maxWidth: 480,
    minHeight: 44,
    borderRadius: radius.card,
    paddingHorizontal: 16,
    gap: 8,
  },
  text: { flexShrink: 1, paddingVertical: 12 },
})
