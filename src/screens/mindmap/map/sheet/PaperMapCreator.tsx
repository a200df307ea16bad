import { memo } from 'react'
import { Circle, ClipPath, Image, Text } from 'react-native-svg'
import { CREATOR_RADIUS as RADIUS } from '../../../../layout/drawing/drawCreator'
import type { CreatorLook } from '../../../../layout/drawing/types'

interface PaperMapCreatorProps {
  id: string
  creator: CreatorLook
  /** Whether the picture has been loaded; until then initials tell who it is. */
  hasPicture: boolean
}

/** Who has made a branch. */
export const PaperMapCreator = memo(function PaperMapCreator({
  id,
  creator: { x, y, url, initials, background, foreground },
  hasPicture,
}: PaperMapCreatorProps) {
  const circle = { cx: x, cy: y, r: RADIUS }
  if (url && hasPicture) {
    return (
      <>
        <ClipPath id={`${id}creator`}>
          <Circle {...circle} />
        </ClipPath>
        <Image
          {...{ x: x - RADIUS, y: y - RADIUS, width: 2 * RADIUS, height: 2 * RADIUS }}
          preserveAspectRatio="xMidYMid slice"
          clipPath={`url(#${id}creator)`}
          href={url}
        />
      </>
    )
  }
  return (
    <>
      <Circle {...circle} fill={background} stroke="#ffffff" />
      <Text {...{ x, y: y + 5, textAnchor: 'middle', fontSize: 14, fill: foreground }}>
        {initials}
      </Text>
    </>
  )
})
