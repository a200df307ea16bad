import {
  ActivityIndicator,
  Platform,
  type StyleProp,
  StyleSheet,
  Text,
  type ViewStyle,
} from 'react-native'
import { type IconSource, KitIcon } from './KitIcon'
import { rowStyles } from './rowStyles'
import { Touchable } from './Touchable'
import { typography } from './typography'
import { useTheme } from './useTheme'

export interface ButtonProps {
  label: string
  /** What screen readers say, where the label doesn't tell with what. */
  fullLabel?: string
  onPress?: () => void
  kind?: 'text' | 'outlined' | 'contained'
  /** For buttons that are one of several choices: whether it is the one. */
  isOn?: boolean
  /** The label of a text or outlined button, the ground of a contained one. */
  color?: string
  labelColor?: string
  borderColor?: string
  icon?: IconSource
  disabled?: boolean
  isBusy?: boolean
  style?: StyleProp<ViewStyle>
}

export function Button({
  label,
  fullLabel,
  onPress,
  kind = 'text',
  isOn,
  color,
  labelColor,
  borderColor,
  icon,
  disabled = false,
  isBusy = false,
  style,
}: ButtonProps) {
  const { colors, components } = useTheme()
  const main = color ?? colors.primaryVariant
  const text = labelColor ?? (kind === 'contained' ? colors.onPrimary : main)
  return (
    <Touchable
      label={fullLabel}
      isOn={isOn}
      onPress={onPress}
      disabled={disabled || isBusy}
      hitSlop={{ top: 3, bottom: 3 }}
      aria-busy={isBusy}
      style={[
        styles.button,
        { minHeight: components.button.height, borderRadius: components.button.radius },
        // The ring of the keyboard's focus is as blue as the ground.
        kind === 'contained' && { backgroundColor: main, outlineOffset: 2 },
        kind === 'outlined' && { borderWidth: 1, borderColor: borderColor ?? colors.edge },
        disabled && rowStyles.disabled,
        style,
      ]}
    >
      {isBusy && <ActivityIndicator size="small" color={text} />}
      {icon && !isBusy && <KitIcon icon={icon} size={18} color={text} />}
      <Text style={[typography.button, styles.label, { color: text }]}>{label}</Text>
    </Touchable>
  )
}

const styles = StyleSheet.create({
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    maxWidth: '100%',
    paddingHorizontal: 16,
    paddingVertical: 8,
    // Keeps Android's ripple inside the corners; in a browser it would cut off the pressable area.
    overflow: Platform.OS === 'web' ? 'visible' : 'hidden',
  },
  label: { flexShrink: 1, textAlign: 'center' },
})
