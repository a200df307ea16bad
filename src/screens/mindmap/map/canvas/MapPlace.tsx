import type { PropsWithChildren } from 'react'
import { StyleSheet } from 'react-native'
import Animated, { useAnimatedStyle } from 'react-native-reanimated'
import type { Point } from '../../../../layout/engine/types'
import type { CanvasCamera } from '../../../../ui/canvas/CanvasCamera'

interface MapPlaceProps {
  map: CanvasCamera
  at: Point
}

/** Something at a place of the map that keeps its size at every zoom. */
export function MapPlace({ map, at: { x, y }, children }: PropsWithChildren<MapPlaceProps>) {
  const { camera, size } = map
  const style = useAnimatedStyle(() => {
    const { width, height } = size.value
    return {
      transform: [
        { translateX: width / 2 + camera.zoom.value * (x + camera.x.value) },
        { translateY: height / 2 + camera.zoom.value * (y + camera.y.value) },
      ],
    }
  })
  return (
    <Animated.View pointerEvents="box-none" style={[styles.place, style]}>
      {children}
    </Animated.View>
  )
}

const styles = StyleSheet.create({ place: { position: 'absolute', left: 0, top: 0 } })
