import { memo } from 'react'
import { Image, Path, Text, TextPath } from 'react-native-svg'
import type { LabelLook, PictureLook } from '../../../../layout/drawing/types'
import { drawPieces, drawUnderlines } from './MapText'

interface PaperMapLabelProps {
  /** Names its line within the page. */
  id: string
  label: LabelLook | null
  /** Once it has been loaded. */
  picture: PictureLook | null
}

/** What stands on the line of an organic branch. */
export const PaperMapLabel = memo(function PaperMapLabel({
  id,
  label,
  picture,
}: PaperMapLabelProps) {
  return (
    <>
      {picture && (
        <Image
          {...{ x: picture.x, y: picture.y, width: picture.width, height: picture.height }}
          preserveAspectRatio={picture.aspect}
          href={picture.url}
        />
      )}
      {label && (
        <>
          <Path id={`${id}label`} d={label.path} fill="none" />
          <Text>
            <TextPath href={`#${id}label`}>{drawPieces(label.pieces)}</TextPath>
          </Text>
          {drawUnderlines(label.underlines)}
        </>
      )}
    </>
  )
})
