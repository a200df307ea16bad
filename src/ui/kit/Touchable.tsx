import type { ReactNode, Ref } from 'react'
import {
  Platform,
  Pressable,
  type PressableProps,
  type PressableStateCallbackType,
  type StyleProp,
  StyleSheet,
  type View,
  type ViewStyle,
} from 'react-native'
import { HitArea } from './press/HitArea'
import { grip, useLift } from './press/lifting'
import { isMeant } from './press/skipDoublePress'
import { tellIsOn } from './press/tellIsOn'
import type { OnLift } from './press/types'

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
  /** For what can be dragged: a finger holds it first, a mouse pulls it. */
  onLift?: OnLift
  /** How long a finger holds it, in milliseconds. */
  liftDelay?: number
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
  onPress,
  onLift,
  liftDelay = 250,
  ...rest
}: TouchableProps) {
  // A browser takes the focus from a barred button. One that is only busy has to keep it.
  const isBarred = disabled && !(IS_BROWSER && rest['aria-busy'])
  return (
    <Pressable
      role="button"
      aria-label={label}
      aria-disabled={isBarred ?? undefined}
      {...tellIsOn(isOn)}
      android_ripple={{ color: rippleColor, borderless: isBorderless }}
      {...rest}
      {...useLift(disabled ? undefined : onLift, liftDelay)}
      hitSlop={hitSlop}
      disabled={isBarred}
      onPress={
        onPress &&
        ((event) => {
          if (!disabled && isMeant(event)) onPress(event)
        })
      }
      style={(state) => [
        onLift && grip,
        style,
        // Where a press has barred it, the mouse still counts as being over it.
        !disabled && feedback(state, style, pressedOpacity),
      ]}
    >
      {hitSlop && !disabled ? <HitArea slop={hitSlop} /> : null}
      {children}
    </Pressable>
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
