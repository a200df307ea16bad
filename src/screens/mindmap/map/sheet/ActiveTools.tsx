import { memo } from 'react'
import { Circle, G, Rect, Text } from 'react-native-svg'
import { getCardButton } from '../../../../layout/drawing/drawCard'
import type { BoxLook, HandleLook } from '../../../../layout/drawing/types'

/** What the line of an active branch is bent by. */
export const Handles = memo(function Handles({ handles }: { handles: readonly HandleLook[] }) {
  return handles.map(({ x, y, index, radius, colour, isOnText }) => (
    <Circle
      key={index}
      {...{ cx: x, cy: y, r: radius }}
      fill={isOnText ? 'none' : colour}
      stroke={isOnText ? colour : '#ffffff'}
      strokeWidth={index === null || isOnText ? 2 : 1.5}
    />
  ))
})

/** Opens the map that the active branch stands for. */
export const CardButton = memo(function CardButton({ box }: { box: BoxLook }) {
  const button = getCardButton(box, box)
  if (!button) return null
  const { label, x, y, width, height } = button
  return (
    <G x={box.x} y={box.y}>
      <Rect {...{ x, y, width, height, rx: height / 2, fill: '#0090ff' }} />
      <Text
        {...{ x: x + width / 2, y: y + height / 2 + 5, textAnchor: 'middle' }}
        fill="#ffffff"
        fontSize={14}
      >
        {label}
      </Text>
    </G>
  )
})
