import { StyleSheet, View } from 'react-native'
import { useSinglePress } from '../../../ui/kit/press/useSinglePress'
import { Touchable } from '../../../ui/kit/Touchable'

export interface LevelButtonProps {
  /** What the level is called, for screen readers. */
  label: string
  selected?: boolean
  disabled?: boolean
  onPress: () => void
}

interface Circle {
  radius: number
  ringWidth: number
  ring: string
  fill: string
}

/** One of the levels that a task can have for something: a circle, filled while it is chosen. */
export function LevelButton({
  label,
  selected = false,
  disabled = false,
  onPress,
  radius,
  ringWidth,
  ring,
  fill,
}: LevelButtonProps & Circle) {
  const press = useSinglePress(onPress)
  return (
    <Touchable
      role="radio"
      label={label}
      aria-checked={selected}
      disabled={disabled}
      isBorderless
      hitSlop={HIT_SLOP}
      onPress={press}
      style={styles.button}
    >
      <View
        style={{
          width: 2 * radius + ringWidth,
          height: 2 * radius + ringWidth,
          borderRadius: radius + ringWidth,
          borderWidth: ringWidth,
          borderColor: ring,
          backgroundColor: selected ? fill : undefined,
        }}
      />
    </Touchable>
  )
}

const SIZE = 32
const HIT_SLOP = (44 - SIZE) / 2

const styles = StyleSheet.create({
  button: {
    width: SIZE,
    height: SIZE,
    borderRadius: SIZE / 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
})
