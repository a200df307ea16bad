import { memo, useId } from 'react'
import { G, Path, RadialGradient } from 'react-native-svg'
import { isReadFromFar } from '../../../../layout/drawing/FarMap'
import type { MapLooks } from '../../../../layout/drawing/MapLooks'
import type { BranchLook, LineLook } from '../../../../layout/drawing/types'
import type { LayoutNode } from '../../../../layout/engine/types'
import type { Frame } from '../../../../ui/canvas/camera'
import { Contents } from './Contents'
import { FarPaths } from './FarPaths'
import { drawStops, getFill } from './Fill'
import { ActiveMark, CardButton, Handles, SelectionMarks } from './Marks'
import { Sheet } from './Sheet'
import { Signs } from './Signs'
import { useLoadedPictures } from './useLoadedPictures'

/** Below this zoom texts can't be read, and the map is drawn as seen from far away. */
export const FAR_ZOOM = 0.3

interface MapSheetProps {
  frame: Frame
  looks: MapLooks
  /** What is in the frame, each before those that hang on it. Another list only when it's drawn anew. */
  nodes: readonly LayoutNode[]
  activeId: string | null
  /** Null while only one branch at a time can be active. */
  selectedIds: ReadonlySet<string> | null
  /** The colour of the map. */
  colour: string
}

/** What is drawn in full far away too: the middle of the map, and pictures. */
const isSeenFromFar = (node: LayoutNode): boolean =>
  isReadFromFar(node) || node.model.hasCoverImage()

/** The text on a line has its bar already. */
const getFarLook = (node: LayoutNode, look: BranchLook): BranchLook =>
  isReadFromFar(node) ? look : { ...look, label: null }

const getPictures = ({ picture, box, creator }: BranchLook): string[] =>
  [picture?.url, box?.picture?.url, creator?.url].filter((url) => typeof url === 'string')

/** The part of a map that is in view, drawn sharply. */
export const MapSheet = memo(function MapSheet({
  frame,
  looks,
  nodes,
  activeId,
  selectedIds,
  colour,
}: MapSheetProps) {
  const sheetId = useId()
  const isFar = frame.zoom < FAR_ZOOM
  const isWhole = (node: LayoutNode) => !isFar || isSeenFromFar(node) || node.id === activeId
  const getLook = (node: LayoutNode) => {
    const look = looks.get(node)
    return isFar ? getFarLook(node, look) : look
  }
  const drawn = nodes.filter(isWhole).map((node) => ({ node, look: getLook(node) }))
  const isLoaded = useLoadedPictures(drawn.flatMap(({ look }) => getPictures(look)))
  const active = drawn.find(({ node }) => node.id === activeId)
  const getId = (id: string) => `${sheetId}${id}`
  return (
    <Sheet frame={frame} colour={colour}>
      <G fontFamily="Open Sans">
        {isFar && <FarPaths far={looks.far} zoom={frame.zoom} />}
        {!isFar &&
          drawn.map(
            ({ look: { id, line } }) =>
              line && <PaperMapBranch key={`${id} line`} id={getId(id)} line={line} />,
          )}
        {active && (
          <ActiveMark
            look={active.look}
            isCentralIdea={!active.node.parent}
            colour={looks.ground.style === 'dark' ? '#ffffff' : '#3c3f43'}
          />
        )}
        <Contents drawn={drawn} getId={getId} isLoaded={isLoaded} />
        {!isFar && <Signs {...{ looks, activeId, drawn, getId, isLoaded }} />}
        {active && <Handles handles={looks.getHandles(active.node)} />}
        {selectedIds && <SelectionMarks nodes={nodes} selectedIds={selectedIds} />}
        {active?.look.box?.card && <CardButton box={active.look.box} />}
      </G>
    </Sheet>
  )
})

interface PaperMapBranchProps {
  /** Names its colours within the page. */
  id: string
  line: LineLook
}

/** The line from the parent to a branch. */
const PaperMapBranch = memo(function PaperMapBranch({ id, line }: PaperMapBranchProps) {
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
