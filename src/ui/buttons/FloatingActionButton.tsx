import type { Ref } from 'react'
import { StyleSheet, View, type ViewStyle } from 'react-native'
import { SvgIcon, type SvgIconName } from '../icons/SvgIcon'
import { elevation } from '../kit/motion/elevation'
import { ownColours } from '../kit/ownColours'
import { useIsTypingLow } from '../kit/window/useFreeHeight'
import { CircleButton } from './CircleButton'
import { useFloatingBottom } from './useFloatingBottom'

interface FloatingActionButtonProps extends Place {
  ref?: Ref<View>
  /** What the button does, for screen readers. */
  label: string
  onPress: () => void
  icon?: SvgIconName
  color?: string | null
}

interface Place {
  /** Distances from the edges of the parent. The sides count only together with `bottom`. */
  bottom?: number
  right?: number
  left?: number
}

const DIAMETER = 64

/** The round button over the corner of a screen, for what is mostly done there. */
export function FloatingActionButton({
  ref,
  label,
  onPress,
  icon,
  color,
  ...place
}: FloatingActionButtonProps) {
  const bottom = useFloatingBottom(place.bottom)
  // Above a keyboard, the button would lie on the field.
  if (useIsTypingLow()) return null
  return (
    <View style={[styles.place, place.bottom ? getOffsets(place, bottom) : null]}>
      <CircleButton
        ref={ref}
        label={label}
        onPress={() => onPress()}
        style={[styles.circle, { backgroundColor: color ?? '#0990FA' }]}
      >
        <SvgIcon name={icon} size={28} />
      </CircleButton>
    </View>
  )
}

function getOffsets({ left, right }: Place, bottom: number): ViewStyle | null {
  if (left) return { bottom, left }
  return right ? { bottom, right } : null
}

const styles = StyleSheet.create({
  place: { position: 'absolute', borderRadius: DIAMETER / 2, ...elevation(4) },
  // The ring of the keyboard's focus is as blue as the button.
  circle: {
    width: DIAMETER,
    height: DIAMETER,
    borderRadius: DIAMETER / 2,
    outlineOffset: 2,
    ...ownColours,
  },
})
