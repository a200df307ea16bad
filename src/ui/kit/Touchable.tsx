import type { ReactNode } from 'react'
import {
  Platform,
  Pressable,
  type PressableProps,
  type PressableStateCallbackType,
  type StyleProp,
  StyleSheet,
  type ViewStyle,
} from 'react-native'

export interface TouchableProps extends Omit<PressableProps, 'children' | 'style'> {
  children?: ReactNode
  style?: StyleProp<ViewStyle>
  /** What screen readers say; needed where no text is inside. */
  label?: string
  /** For buttons that switch something: whether it is on. */
  isOn?: boolean
  /** How much stays visible while pressed, where the platform has no ripple. */
  pressedOpacity?: number
  /** Lets the ripple leave the area, for icons without a ground. */
  isBorderless?: boolean
  rippleColor?: string
}

/** A pressable area with the platform's feedback: a ripple on Android, dimming elsewhere. */
export function Touchable({
  children,
  style,
  label,
  isOn,
  pressedOpacity = 0.6,
  isBorderless = false,
  rippleColor = 'rgba(60, 63, 67, 0.16)',
  disabled,
  ...rest
}: TouchableProps) {
  return (
    <Pressable
      role="button"
      aria-label={label}
      aria-disabled={disabled ?? undefined}
      {...(Platform.OS === 'web' ? { 'aria-pressed': isOn } : { 'aria-selected': isOn })}
      android_ripple={{ color: rippleColor, borderless: isBorderless }}
      {...rest}
      disabled={disabled}
      style={(state) => [style, feedback(state, style, pressedOpacity)]}
    >
      {children}
    </Pressable>
  )
}

/** A browser also tells when the mouse is over it. */
type State = PressableStateCallbackType & { hovered?: boolean }

function feedback(
  { pressed, hovered }: State,
  style: StyleProp<ViewStyle>,
  pressedOpacity: number,
): ViewStyle | null {
  if (Platform.OS === 'android') return null
  if (pressed) return { opacity: pressedOpacity }
  if (!hovered) return null
  const hasGround = StyleSheet.flatten(style)?.backgroundColor !== undefined
  return hasGround ? { filter: 'brightness(0.95)' } : { backgroundColor: 'rgba(60, 63, 67, 0.06)' }
}
