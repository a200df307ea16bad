import { StyleSheet, View } from 'react-native'
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated'
import { WrapperIcon } from '../../../ui/icons/WrapperIcon'
import { useHasContentRight } from './useHasContentRight'

/** In units of the canvas. */
const SIZE = 30
/** Seen from farther away than this it doesn't get smaller: else nobody would find it. */
const SMALLEST_ZOOM = 0.7
/** Of its middle, from the right and the lower edge of the item. */
export const CORNER_INSET = 5

/** Shows whoever may do it where a selected item is made larger. The canvas takes the touches. */
export function ResizeButton({ zoom }: { zoom: SharedValue<number> }) {
  const growing = useAnimatedStyle(() => ({
    transform: [{ scale: SMALLEST_ZOOM / Math.min(SMALLEST_ZOOM, zoom.value) }],
  }))
  if (!useHasContentRight()) return null
  return (
    <Animated.View style={[styles.button, growing]}>
      <View style={styles.turned}>
        <WrapperIcon name="toolbar_expand" size={25} color="#fff" />
      </View>
    </Animated.View>
  )
}

const styles = StyleSheet.create({
  button: {
    position: 'absolute',
    right: CORNER_INSET - SIZE / 2,
    bottom: CORNER_INSET - SIZE / 2,
    width: SIZE,
    height: SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: SIZE / 2,
    backgroundColor: '#027af4',
    pointerEvents: 'none',
  },
  turned: { transform: [{ rotate: '90deg' }] },
})
