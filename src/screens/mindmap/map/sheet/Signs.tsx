import { memo } from 'react'
import { Circle, ClipPath, Image, Rect, Text, TSpan } from 'react-native-svg'
import { CREATOR_RADIUS as RADIUS } from '../../../../layout/drawing/drawCreator'
import type { MapLooks } from '../../../../layout/drawing/MapLooks'
import type { CreatorLook, PillLook } from '../../../../layout/drawing/types'
import { iconFontFamily } from '../../../../platform/fonts'
import { glyphMap } from '../../../../ui/icons/BKIcons'
import type { ContentsProps } from './Contents'

interface SignsProps extends ContentsProps {
  looks: MapLooks
  activeId: string | null
}

/** What stands at the branches, above all boxes. */
export function Signs({ drawn, looks, activeId, getId, isLoaded }: SignsProps) {
  return drawn.flatMap(({ node, look: { id, creator } }) => {
    const pills = looks.getPills(node, id === activeId)
    return [
      creator && (
        <PaperMapCreator
          key={`${id} creator`}
          id={getId(id)}
          creator={creator}
          hasPicture={isLoaded(creator.url ?? '')}
        />
      ),
      pills.length > 0 && <PaperMapIndicators key={`${id} pills`} pills={pills} />,
    ]
  })
}

interface PaperMapCreatorProps {
  id: string
  creator: CreatorLook
  /** Whether the picture has been loaded; until then initials tell who it is. */
  hasPicture: boolean
}

/** Who has made a branch. */
const PaperMapCreator = memo(function PaperMapCreator({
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

/** The signs below a branch: what it holds, and whether more hangs on it. */
export const PaperMapIndicators = memo(function PaperMapIndicators({
  pills,
}: {
  pills: readonly PillLook[]
}) {
  return pills.map(drawPill)
})

function drawPill({ kind, icon, count, colour, ink, x, y, width, height }: PillLook) {
  return [
    <Rect key={kind} {...{ x, y, width, height, rx: 8, fill: colour, stroke: '#ffffff' }} />,
    <Text key={`${kind} text`} fill={ink}>
      <TSpan x={x + 6} y={y + 12.3} fontFamily={iconFontFamily} fontSize={12}>
        {String.fromCodePoint(glyphMap[icon])}
      </TSpan>
      {count > 0 && (
        <TSpan x={x + width - 6} y={y + 11.7} textAnchor="end" fontSize={10}>
          {count}
        </TSpan>
      )}
    </Text>,
  ]
}
