import { BaseButton } from 'react-native-gesture-handler'
import { type ActionButtonProps, CHIP_SLOP, chip } from './chipLook'

/** A press on it is none on the canvas, whose gestures end with the first touch. */
export const ActionButton = ({ label, onPress, style, children }: ActionButtonProps) => (
  <BaseButton
    shouldActivateOnStart
    disallowInterruption
    hitSlop={CHIP_SLOP}
    onPress={onPress}
    accessible
    role="button"
    // This package's own views know no "aria-label".
    accessibilityLabel={label}
    accessibilityActions={[{ name: 'activate' }]}
    onAccessibilityAction={onPress}
    style={[chip, style]}
  >
    {children}
  </BaseButton>
)
