import { useState } from 'react'
import { StyleSheet, Text, useWindowDimensions, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { placeBeside, type Size } from '../layers/placeBeside'
import { useSharedState } from '../sharedState'
import { typography } from '../typography'
import { useTheme } from '../useTheme'
import { type TooltipOptions, tooltipState } from './tooltip'

/** Keeps the text clear of the finger that asked for it. */
const FINGER = 48

/** Draws the tooltip that is shown. */
export function TooltipHost() {
  const tooltip = useSharedState(tooltipState)
  return tooltip?.text ? <Tooltip key={tooltip.id} {...tooltip} /> : null
}

function Tooltip({ text, x, y }: TooltipOptions) {
  const { colors } = useTheme()
  const { width, height } = useWindowDimensions()
  const insets = useSafeAreaInsets()
  const [size, setSize] = useState<Size | null>(null)
  const isAbove = y - insets.top > FINGER * 2
  const anchor = {
    x,
    y: isAbove ? y - FINGER - (size?.height ?? 0) : y + FINGER,
    width: 0,
    height: 0,
  }
  const place = placeBeside(
    anchor,
    size ?? { width: 0, height: 0 },
    { x: 0, y: 0, width, height },
    'center',
  )
  return (
    <View pointerEvents="none" style={StyleSheet.absoluteFill}>
      <Text
        role="tooltip"
        onLayout={({ nativeEvent }) => setSize(nativeEvent.layout)}
        style={[
          typography.body2,
          styles.text,
          { color: colors.inverseOnSurface, backgroundColor: colors.inverseSurface },
          { left: place.left, top: place.top, maxWidth: width - 16, opacity: size ? 1 : 0 },
        ]}
      >
        {text}
      </Text>
    </View>
  )
}

const styles = StyleSheet.create({
  text: {
    position: 'absolute',
    borderRadius: 8,
    paddingHorizontal: 12,
    paddingVertical: 8,
    overflow: 'hidden',
  },
})
