import { StyleSheet } from 'react-native'
import type { IconName } from '../icons/BKIcons'
import { WrapperIcon } from '../icons/WrapperIcon'
import { useSinglePress } from '../kit/press/useSinglePress'
import { Touchable, type TouchableProps } from '../kit/Touchable'

interface CircleIconButtonSmallProps extends Omit<TouchableProps, 'children'> {
  /** What the button does, for screen readers. */
  label: string
  iconName?: IconName
  iconColor?: string
  backgroundColor?: string
  disabled?: boolean
}

/** A round button in a line of text or fields, where a larger one has no room. */
export function CircleIconButtonSmall({
  onPress,
  iconName = 'add',
  iconColor = '#000',
  backgroundColor,
  disabled = false,
  style,
  ...rest
}: CircleIconButtonSmallProps) {
  const press = useSinglePress(onPress ?? undefined)
  return (
    <Touchable
      isBorderless
      hitSlop={8}
      {...rest}
      disabled={disabled}
      onPress={press}
      style={[
        styles.circle,
        backgroundColor !== undefined && { backgroundColor },
        disabled && styles.disabled,
        style,
      ]}
    >
      <WrapperIcon name={iconName} size={16} color={iconColor} />
    </Touchable>
  )
}

const DIAMETER = 28

const styles = StyleSheet.create({
  circle: {
    width: DIAMETER,
    height: DIAMETER,
    borderRadius: DIAMETER / 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
  disabled: { opacity: 0.5 },
})
