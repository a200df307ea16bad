import { memo } from 'react'
import { G, Path } from 'react-native-svg'
import { getMainColour } from '../../../../layout/drawing/paint'
import type { BranchLook } from '../../../../layout/drawing/types'

interface ActiveMarkProps {
  look: BranchLook
  isCentralIdea: boolean
  /** For what has no colour of its own. */
  colour: string
}

const round = { strokeLinecap: 'round', strokeLinejoin: 'round' } as const

/** The outline around the active branch. It is drawn below its box and its text. */
export const ActiveMark = memo(function ActiveMark({
  look: { line, box },
  isCentralIdea,
  colour,
}: ActiveMarkProps) {
  const lineColour = line ? getMainColour(line.paint) : colour
  const hasColour = box !== null && box.stroke !== 'transparent'
  return (
    <>
      {line && (
        <Path
          d={line.path}
          fill={line.isBand ? lineColour : 'none'}
          fillOpacity={0.5}
          stroke={lineColour}
          strokeWidth={line.width + 8}
          strokeDasharray={line.dashes}
          strokeOpacity={0.5}
          {...round}
        />
      )}
      {box && !box.sticker && (
        <G x={box.x} y={box.y}>
          <Path
            d={box.outline}
            fill="none"
            stroke={hasColour ? box.stroke : colour}
            strokeWidth={isCentralIdea && hasColour ? 10 : 5}
            strokeOpacity={0.5}
            {...round}
          />
        </G>
      )}
    </>
  )
})
