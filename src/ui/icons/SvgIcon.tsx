import { memo } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'
import Svg, { Path } from 'react-native-svg'
import outlines from '../../../assets/icons/outlines.json'
import { type SvgDrawing, type SvgIconName, svgDrawings } from './svgDrawings'

export type { SvgIconName }

export interface SvgIconProps {
  /** Without one, or with one that this version does not know, nothing is drawn. */
  name?: SvgIconName | (string & {})
  /** Both the width and the height. */
  size?: number
  width?: number
  height?: number
  style?: StyleProp<ViewStyle>
  testID?: string
  /** These two change nothing: each drawing has its own colours. */
  color?: string
  fill?: string
}

/** One of the app's vector icons. Each has its own colours. */
export const SvgIcon = memo(function SvgIcon({
  name = '',
  size,
  width = 24,
  height = 24,
  ...canvas
}: SvgIconProps) {
  if (!Object.hasOwn(svgDrawings, name)) return null
  const { viewBox, colour, lines = [] }: SvgDrawing = svgDrawings[name as SvgIconName]
  const outline = (outlines as Record<string, string>)[name]
  return (
    // The canvas is typed differently in a browser.
    <Svg
      aria-hidden
      viewBox={viewBox}
      {...(canvas as object)}
      width={size || width}
      height={size || height}
    >
      {outline && <Path d={outline} fill={colour} />}
      {lines.map(({ path, width, isFilled }) => (
        <Path
          key={path}
          d={path}
          fill={isFilled ? colour : 'none'}
          stroke={colour}
          strokeWidth={width}
          strokeLinecap="round"
          strokeLinejoin="round"
        />
      ))}
    </Svg>
  )
})
