import { memo } from 'react'
import { Path, RadialGradient } from 'react-native-svg'
import type { LineLook } from '../../../../layout/drawing/types'
import { drawStops, getFill } from './Fill'

interface PaperMapBranchProps {
  /** Names its colours within the page. */
  id: string
  line: LineLook
}

/** The line from the parent to a branch. */
export const PaperMapBranch = memo(function PaperMapBranch({ id, line }: PaperMapBranchProps) {
  const { path, paint, start, reach, isBand, width, dashes, ends } = line
  const colour = getFill(paint, `${id}line`)
  return (
    <>
      {typeof paint !== 'string' && (
        <RadialGradient
          id={`${id}line`}
          gradientUnits="userSpaceOnUse"
          {...{ cx: start.x, cy: start.y, fx: start.x, fy: start.y, r: reach || 1 }}
        >
          {drawStops(paint)}
        </RadialGradient>
      )}
      <Path
        d={path}
        fill={isBand ? colour : 'none'}
        stroke={colour}
        strokeWidth={width}
        strokeDasharray={dashes}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
      {ends.map((end) => (
        <Path
          key={end.path}
          d={end.path}
          fill={end.colour}
          stroke={end.colour}
          strokeWidth={width}
          strokeLinejoin="round"
        />
      ))}
    </>
  )
})
