import { memo } from 'react'
import {
  type GestureResponderEvent,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native'
import type { IconName } from '../icons/BKIcons'
import { WrapperIcon } from '../icons/WrapperIcon'
import { useSinglePress } from '../kit/press/useSinglePress'
import { Touchable } from '../kit/Touchable'

interface CircleIconButtonProps {
  /** What the button does, for screen readers. */
  label: string
  onPress?: (event: GestureResponderEvent) => void
  iconName?: IconName
  iconSize?: number
  iconColor?: string
  backgroundColor?: string
  /** For buttons that switch something: whether it is on. */
  isOn?: boolean
  disabled?: boolean
  /** Of the circle. */
  style?: StyleProp<ViewStyle>
}

/** A small round button with an icon, such as for adding to a list or taking from it. */
export const CircleIconButton = memo(function CircleIconButton({
  label,
  onPress,
  iconName = 'add',
  iconSize = 24,
  iconColor = '#000',
  backgroundColor,
  isOn,
  disabled = false,
  style,
}: CircleIconButtonProps) {
  const press = useSinglePress(onPress)
  return (
    <View style={[styles.area, disabled && styles.disabled]}>
      <Touchable
        label={label}
        isOn={isOn}
        isBorderless
        disabled={disabled}
        onPress={press}
        hitSlop={8}
        style={[styles.circle, style, backgroundColor !== undefined && { backgroundColor }]}
      >
        <WrapperIcon name={iconName} size={iconSize} color={iconColor} />
      </Touchable>
    </View>
  )
})

const styles = StyleSheet.create({
  area: {
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
  },
  disabled: { opacity: 0.5 },
  circle: {
    width: 28,
    height: 28,
    margin: 10,
    borderRadius: 50,
    alignItems: 'center',
    justifyContent: 'center',
  },
})
