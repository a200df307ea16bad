import { type ReactNode, useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import {
  type ComposedGesture,
  GestureDetector,
  type GestureType,
} from 'react-native-gesture-handler'
import Animated, { useAnimatedStyle } from 'react-native-reanimated'
import type { CanvasCamera } from '../../../ui/canvas/CanvasCamera'
import { clipped } from '../../../ui/canvas/clipped'
import { useCanvasKeys } from '../../../ui/canvas/useCanvasKeys'

interface CanvasViewportProps {
  canvas: CanvasCamera
  gesture: ComposedGesture | GestureType
  children: ReactNode
}

/** The view through which a whiteboard is seen. What stands on it is moved as a whole. */
export function CanvasViewport({ canvas, gesture, children }: CanvasViewportProps) {
  const view = useRef<View>(null)
  useCanvasKeys(view, canvas)
  const { x, y, zoom } = canvas.camera
  const world = useAnimatedStyle(() => ({
    transform: [{ scale: zoom.value }, { translateX: x.value }, { translateY: y.value }],
  }))
  return (
    <GestureDetector gesture={gesture}>
      <View ref={view} collapsable={false} style={styles.view}>
        <Animated.View style={[styles.world, world]}>{children}</Animated.View>
      </View>
    </GestureDetector>
  )
}

const styles = StyleSheet.create({
  view: { flex: 1, ...clipped },
  world: { position: 'absolute', left: '50%', top: '50%' },
})
