import { memo } from 'react'
import { Path } from 'react-native-svg'
import type { Point } from '../../../../layout/engine/types'

const RADIUS = 10

const drawCircle = ({ x, y }: Point): string =>
  `M${x - RADIUS},${y}a${RADIUS},${RADIUS} 0 1 0 ${2 * RADIUS},0a${RADIUS},${RADIUS} 0 1 0 ${-2 * RADIUS},0z`

const drawTick = ({ x, y }: Point): string => `M${x - 4.5},${y + 0.5}l3,3l6,-6.5`

interface SelectionMarksProps {
  chosen: readonly Point[]
  others: readonly Point[]
}

/** While several branches can be chosen, each has a mark. */
export const SelectionMarks = memo(function SelectionMarks({
  chosen,
  others,
}: SelectionMarksProps) {
  return (
    <>
      <Path d={others.map(drawCircle).join('')} fill="#cccccc" stroke="#ffffff" strokeWidth={1.5} />
      <Path d={chosen.map(drawCircle).join('')} fill="#000000" stroke="#ffffff" strokeWidth={1.5} />
      <Path
        d={chosen.map(drawTick).join('')}
        fill="none"
        stroke="#ffffff"
        strokeWidth={2}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
    </>
  )
})
