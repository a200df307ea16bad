import { type ReactNode, type Ref, useMemo } from 'react'
import {
  type GestureResponderEvent,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native'
import { Touchable } from '../kit/Touchable'
import { leadingDebounce } from '../leadingDebounce'

interface CircleButtonProps {
  ref?: Ref<View>
  /** What the button does, for screen readers. */
  label: string
  onPress?: (event: GestureResponderEvent) => void
  disabled?: boolean
  /** Of the button and of its pressable area alike. */
  style?: StyleProp<ViewStyle>
  children?: ReactNode
}

/** A round pressable area around anything. Presses that follow each other at once count as one. */
export function CircleButton({
  ref,
  label,
  onPress,
  disabled = false,
  style,
  children,
}: CircleButtonProps) {
  const press = useMemo(() => onPress && leadingDebounce(onPress, 350), [onPress])
  return (
    <View style={[styles.area, disabled && styles.disabled, style]}>
      <Touchable
        ref={ref}
        label={label}
        isBorderless
        pressedOpacity={0.85}
        disabled={disabled}
        onPress={press}
        style={[styles.area, style]}
      >
        {children}
      </Touchable>
    </View>
  )
}

const styles = StyleSheet.create({
  area: {
    width: 44,
    height: 44,
    borderRadius: 22,
    alignItems: 'center',
    justifyContent: 'center',
  },
  disabled: { opacity: 0.5 },
})
