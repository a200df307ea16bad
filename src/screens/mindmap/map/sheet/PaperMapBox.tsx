import { memo } from 'react'
import { ClipPath, G, Image, LinearGradient, Path } from 'react-native-svg'
import type { BoxLook } from '../../../../layout/drawing/types'
import { drawStops, getFill } from './Fill'
import { drawUnderlines, MapText } from './MapText'
import { PaperMapCard } from './PaperMapCard'

export interface PaperMapBoxProps {
  /** Names its colours within the page. */
  id: string
  box: BoxLook
  /** Whether its picture has been loaded. */
  hasPicture: boolean
}

const isSeen = ({ paint, stroke }: BoxLook): boolean =>
  paint !== 'transparent' || stroke !== 'transparent'

/** The box of a branch or of the central idea, with its text and its picture. */
export const PaperMapBox = memo(function PaperMapBox({ id, box, hasPicture }: PaperMapBoxProps) {
  const { x, y, outline, paint, stroke, picture, hasVeil, rows, underlines, card } = box
  return (
    <G x={x} y={y}>
      {typeof paint !== 'string' && (
        <LinearGradient id={`${id}box`} x1="0" y1="1" x2="0" y2="0">
          {drawStops(paint)}
        </LinearGradient>
      )}
      {isSeen(box) && <Path d={outline} fill={getFill(paint, `${id}box`)} stroke={stroke} />}
      {picture && hasPicture && (
        <>
          <ClipPath id={`${id}clip`}>
            <Path d={outline} />
          </ClipPath>
          <Image
            {...{ x: picture.x, y: picture.y, width: picture.width, height: picture.height }}
            preserveAspectRatio={picture.aspect}
            clipPath={`url(#${id}clip)`}
            href={picture.url}
          />
        </>
      )}
      {hasVeil && <Path d={outline} fill="#000" fillOpacity={0.5} />}
      {card && <PaperMapCard id={id} box={box} card={card} />}
      <MapText rows={rows} />
      {drawUnderlines(underlines)}
    </G>
  )
})
