import { memo } from 'react'
import Svg, { G, Path } from 'react-native-svg'
import { type StickerName, stickerDrawings } from './drawings'
import { type Layer, oval, paint } from './shapes'

const GROUNDS = ['#d9edff', '#ffe9c9', '#dcf5e3', '#ffe0e6', '#e9e1ff', '#d3f4f1']

/** The last two would be under the words. */
const DOTS = [
  ['#ffc93c', oval(27, 24, 3.5)],
  ['#3d9bff', oval(136, 22, 2.5)],
  ['#f4606c', oval(143, 70, 3)],
  ['#16c1b4', oval(33, 74, 2.5)],
] as const

const names = Object.keys(stickerDrawings)

interface StickerProps {
  name: string
  /** Leaves the lower half to the words that stand on it. */
  hasText?: boolean
}

export const stickerSize = { width: 167, height: 97 }

/** The drawing alone, to stand in another one. */
export function StickerDrawing({ name, hasText = false }: StickerProps) {
  if (!Object.hasOwn(stickerDrawings, name)) return null
  const layers: readonly Layer[] = stickerDrawings[name as StickerName]
  return (
    <>
      <Path d={oval(83.5, 48.5, 80, 46)} fill={GROUNDS[names.indexOf(name) % GROUNDS.length]} />
      {DOTS.slice(0, hasText ? 2 : 4).map(([colour, path]) => (
        <Path key={colour} d={path} fill={colour} />
      ))}
      <G transform={hasText ? 'translate(59.5 6) scale(2)' : 'translate(47.5 12.5) scale(3)'}>
        {layers.map(([colour, path, width]) => (
          <Path
            key={`${colour} ${path}`}
            d={path}
            fill={width ? 'none' : paint[colour]}
            stroke={width ? paint[colour] : 'none'}
            strokeWidth={width}
            strokeLinecap="round"
            strokeLinejoin="round"
          />
        ))}
      </G>
    </>
  )
}

/** A picture that stands in the place of the central idea's box. Unknown names show nothing. */
export const Sticker = memo((props: StickerProps) => (
  <Svg width="100%" height="100%" viewBox={`0 0 ${stickerSize.width} ${stickerSize.height}`}>
    <StickerDrawing {...props} />
  </Svg>
))
