import { memo } from 'react'
import { Circle, G, Path, Rect, Text } from 'react-native-svg'
import { getCardButton } from '../../../../layout/drawing/drawCard'
import { getMainColour } from '../../../../layout/drawing/paint'
import type { BoxLook, BranchLook, HandleLook } from '../../../../layout/drawing/types'
import type { LayoutNode, Point } from '../../../../layout/engine/types'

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

interface SelectionMarksProps {
  nodes: readonly LayoutNode[]
  selectedIds: ReadonlySet<string>
}

/** While several branches can be chosen, each has a mark. */
export function SelectionMarks(props: SelectionMarksProps) {
  const { chosen, others } = placeMarks(props)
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
}

/** The mark of a branch stands at the end of its line, that of the central idea on its corner. */
function placeMarks({ nodes, selectedIds }: SelectionMarksProps) {
  const [chosen, others]: [Point[], Point[]] = [[], []]
  for (const node of nodes) {
    const { x, y, width, height, parent, right } = node
    const place = parent
      ? { x: right ? x - width : x + width, y }
      : { x: x - width / 2, y: y - height / 2 }
    const marks = selectedIds.has(node.id) ? chosen : others
    marks.push(place)
  }
  return { chosen, others }
}

const RADIUS = 10

const drawCircle = ({ x, y }: Point): string =>
  `M${x - RADIUS},${y}a${RADIUS},${RADIUS} 0 1 0 ${2 * RADIUS},0a${RADIUS},${RADIUS} 0 1 0 ${-2 * RADIUS},0z`

const drawTick = ({ x, y }: Point): string => `M${x - 4.5},${y + 0.5}l3,3l6,-6.5`
