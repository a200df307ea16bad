import type { ViewProps } from 'react-native'

/** Lets a screen reader press what only gestures reach otherwise. */
export const activateByKeys = (onPress: () => void, _onReach: () => void): ViewProps => ({
  accessibilityActions: [{ name: 'activate' }],
  onAccessibilityAction: onPress,
})
