import { StyleSheet } from 'react-native'
import Animated, { useAnimatedStyle } from 'react-native-reanimated'
import type { BranchDrag } from './BranchDrag'

const NOWHERE = { left: 0, top: 0, right: 0, bottom: 0 }

/** Shows which branch will come along, until the finger moves. */
export function GraspMark({ drag: { grasped } }: { drag: BranchDrag }) {
  const place = useAnimatedStyle(() => {
    const { left, top, right, bottom } = grasped.value ?? NOWHERE
    return { opacity: grasped.value ? 1 : 0, left, top, width: right - left, height: bottom - top }
  })
  return <Animated.View style={[styles.mark, place]} />
}

const styles = StyleSheet.create({
  mark: {
    position: 'absolute',
    borderRadius: 16,
    boxShadow: '0 0 0 10px rgba(134, 143, 158, 0.6)',
  },
})
