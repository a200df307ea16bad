import {
  type GestureResponderEvent,
  type StyleProp,
  StyleSheet,
  type ViewStyle,
} from 'react-native'
import { type IconSource, KitIcon } from './KitIcon'
import { type ElevationLevel, elevation } from './motion/elevation'
import { rowStyles } from './rowStyles'
import { Touchable } from './Touchable'
import { useTheme } from './useTheme'

export interface IconButtonProps {
  icon: IconSource
  /** What the button does, for screen readers. */
  label: string
  onPress?: (event: GestureResponderEvent) => void
  iconSize?: number
  color?: string
  /** Diameter of the circle. */
  size?: number
  backgroundColor?: string
  /** Shown pressed in, for a choice that is on. */
  isActive?: boolean
  /** Raises the button above the page; it then has a ground. */
  elevation?: ElevationLevel
  disabled?: boolean
  style?: StyleProp<ViewStyle>
}

/** A round button that holds only an icon. */
export function IconButton({
  icon,
  label,
  onPress,
  iconSize = 24,
  color,
  size = 40,
  backgroundColor,
  isActive,
  elevation: level = 0,
  disabled = false,
  style,
}: IconButtonProps) {
  const { colors } = useTheme()
  const ground =
    backgroundColor ?? (isActive ? colors.tint : level > 0 ? colors.surface : undefined)
  return (
    <Touchable
      label={label}
      isOn={isActive}
      onPress={onPress}
      disabled={disabled}
      hitSlop={Math.max(0, (44 - size) / 2)}
      style={[
        styles.button,
        { width: size, height: size, borderRadius: size / 2, backgroundColor: ground },
        elevation(level),
        disabled && rowStyles.disabled,
        style,
      ]}
    >
      <KitIcon icon={icon} size={iconSize} color={color ?? colors.onSurface} />
    </Touchable>
  )
}

const styles = StyleSheet.create({
  button: { alignItems: 'center', justifyContent: 'center' },
})
