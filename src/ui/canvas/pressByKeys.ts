import type { ViewProps } from 'react-native'

/** Lets a screen reader press what only the gestures of a canvas reach otherwise. */
export const pressByKeys = (onPress: () => void, _onReach?: () => void): ViewProps => ({
  accessible: true,
  accessibilityActions: [{ name: 'activate' }],
  onAccessibilityAction: onPress,
})

/** On phones, screen readers stay with what is in view. */
export const followFocus = (_onFocus: (isReached: boolean) => void): ViewProps => ({})
