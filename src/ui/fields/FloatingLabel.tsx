import { StyleSheet, Text, type TextStyle } from 'react-native'
import Animated, { type CSSTransitionProperties, useReducedMotion } from 'react-native-reanimated'

interface FloatingLabelProps {
  text: string
  isRequired: boolean
  isFocused: boolean
  /** On the field's edge, because its inside is needed. */
  isRaised: boolean
  /** Whether the field begins with an icon. */
  isAfterIcon: boolean
  statusColour?: string
}

/** A field's label, which glides between the inside of the field and its edge. */
export function FloatingLabel({
  text,
  isRequired,
  isFocused,
  isRaised,
  isAfterIcon,
  statusColour,
}: FloatingLabelProps) {
  const isStill = useReducedMotion()
  const colour = isFocused ? '#2196F4' : '#808080'
  return (
    <Animated.Text
      aria-hidden
      numberOfLines={1}
      style={[
        !isStill && glide,
        styles.label,
        isAfterIcon && styles.afterIcon,
        isRaised && styles.raised,
        isFocused && styles.focused,
        { color: (isRaised && statusColour) || colour },
      ]}
    >
      {text}
      {isRequired && <Text style={styles.star}> *</Text>}
    </Animated.Text>
  )
}

const glide: CSSTransitionProperties<TextStyle> = {
  transitionProperty: ['top', 'left', 'fontSize', 'lineHeight'],
  transitionDuration: 100,
  transitionTimingFunction: 'ease-in-out',
}

const styles = StyleSheet.create({
  // Its middle stays in its place however large the reader's text is.
  label: {
    position: 'absolute',
    top: 28,
    transform: [{ translateY: '-50%' }],
    left: 12,
    maxWidth: '90%',
    fontSize: 16,
    lineHeight: 28,
    // A press on it is meant for the field.
    pointerEvents: 'none',
  },
  afterIcon: { left: 40 },
  raised: {
    top: -1,
    left: 11,
    paddingHorizontal: 4,
    fontSize: 12,
    lineHeight: 12,
    backgroundColor: '#fff',
  },
  focused: { top: -2, left: 10 },
  star: { color: '#3C4043' },
})
