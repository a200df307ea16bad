import type { ReactNode, Ref } from 'react'
import {
  type Insets,
  Platform,
  Pressable,
  type PressableProps,
  type PressableStateCallbackType,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native'

export interface TouchableProps extends Omit<PressableProps, 'children' | 'style'> {
  children?: ReactNode
  style?: StyleProp<ViewStyle>
  /** What screen readers say; needed where no text is inside. */
  label?: string
  /** For buttons that switch something: whether it is on. */
  isOn?: boolean
  /** How much stays visible while pressed, where the platform has no ripple. Without it, it darkens. */
  pressedOpacity?: number
  /** Lets the ripple leave the area, for icons without a ground. */
  isBorderless?: boolean
  rippleColor?: string
  ref?: Ref<View>
}

const IS_BROWSER = Platform.OS === 'web'

/**
 * A pressable area with the platform's feedback: a ripple on Android, darkening elsewhere. Give it a
 * `hitSlop` where it is smaller than a finger, 44 either way.
 */
export function Touchable({
  children,
  style,
  label,
  isOn,
  pressedOpacity,
  isBorderless = false,
  rippleColor = 'rgba(60, 63, 67, 0.16)',
  disabled,
  hitSlop,
  ...rest
}: TouchableProps) {
  return (
    <Pressable
      role="button"
      aria-label={label}
      aria-disabled={disabled ?? undefined}
      {...(IS_BROWSER ? { 'aria-pressed': isOn } : { 'aria-selected': isOn })}
      android_ripple={{ color: rippleColor, borderless: isBorderless }}
      {...rest}
      hitSlop={hitSlop}
      disabled={disabled}
      style={(state) => [style, feedback(state, style, pressedOpacity)]}
    >
      {IS_BROWSER && hitSlop && !disabled ? <HitArea slop={hitSlop} /> : null}
      {children}
    </Pressable>
  )
}

/** Browsers know no `hitSlop`, but a press on a child counts, wherever it lies. */
function HitArea({ slop }: { slop: number | Insets }) {
  const { top, right, bottom, left } =
    typeof slop === 'number' ? { top: slop, right: slop, bottom: slop, left: slop } : slop
  const beyond = (distance = 0) => -distance
  return (
    <View
      style={{
        position: 'absolute',
        top: beyond(top),
        right: beyond(right),
        bottom: beyond(bottom),
        left: beyond(left),
      }}
    />
  )
}

/** A browser also tells when the mouse is over it. */
type State = PressableStateCallbackType & { hovered?: boolean }

function feedback(
  { pressed, hovered }: State,
  style: StyleProp<ViewStyle>,
  pressedOpacity: number | undefined,
): ViewStyle | null {
  if (Platform.OS === 'android' || !(pressed || hovered)) return null
  if (pressed && pressedOpacity !== undefined) return { opacity: pressedOpacity }
  const hasGround = StyleSheet.flatten(style)?.backgroundColor !== undefined
  return hasGround
    ? { filter: `brightness(${pressed ? 0.9 : 0.95})` }
    : { backgroundColor: `rgba(60, 63, 67, ${pressed ? 0.12 : 0.06})` }
}
