import type { PropsWithChildren } from 'react'
import { View } from 'react-native'
import Svg from 'react-native-svg'
import type { Frame } from '../../../../ui/canvas/camera'

interface SheetProps {
  frame: Frame
  /** Without one, what lies below is seen. */
  colour?: string
}

/**
 * A drawing of a part of the map, whose branches have names for screen readers above it. Place, size and
 * sharpness are set at once, whatever the camera does.
 */
export function Sheet({ frame, colour, children }: PropsWithChildren<SheetProps>) {
  const { x, y, zoom } = frame
  const [width, height] = [frame.width * zoom, frame.height * zoom]
  const place = { position: 'absolute', left: x, top: y, width, height } as const
  const scale = { transform: [{ scale: 1 / zoom }], transformOrigin: '0 0' }
  return (
    <View aria-hidden pointerEvents="none" style={[place, scale, { backgroundColor: colour }]}>
      <Svg width={width} height={height} viewBox={`${x} ${y} ${frame.width} ${frame.height}`}>
        {children}
      </Svg>
    </View>
  )
}
