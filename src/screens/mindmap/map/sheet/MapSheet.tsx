import { memo, useId } from 'react'
import { G } from 'react-native-svg'
import { isReadFromFar } from '../../../../layout/drawing/FarMap'
import type { MapLooks } from '../../../../layout/drawing/MapLooks'
import type { BranchLook } from '../../../../layout/drawing/types'
import type { LayoutNode, Point } from '../../../../layout/engine/types'
import type { Frame } from '../../../../ui/canvas/camera'
import { ActiveMark } from './ActiveMark'
import { CardButton, Handles } from './ActiveTools'
import { Contents, type Drawn } from './Contents'
import { FarPaths } from './FarPaths'
import { PaperMapBranch } from './PaperMapBranch'
import { PaperMapCreator } from './PaperMapCreator'
import { PaperMapIndicators } from './PaperMapIndicators'
import { SelectionMarks } from './SelectionMarks'
import { Sheet } from './Sheet'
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
export const MapSheet = memo(function MapSheet(props: MapSheetProps) {
  const { frame, looks, nodes, activeId, selectedIds, colour } = props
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
        {(isFar ? NOTHING : drawn).map(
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
        {!isFar && <Signs {...props} drawn={drawn} getId={getId} isLoaded={isLoaded} />}
        {active && <Handles handles={looks.getHandles(active.node)} />}
        {selectedIds && <SelectionMarks {...placeMarks(nodes, selectedIds)} />}
        {active?.look.box?.card && <CardButton box={active.look.box} />}
      </G>
    </Sheet>
  )
})

const NOTHING: Drawn[] = []

interface SignsProps extends MapSheetProps {
  drawn: readonly Drawn[]
  getId: (id: string) => string
  isLoaded: (url: string) => boolean
}

/** What stands at the branches, above all boxes. */
function Signs({ drawn, looks, activeId, getId, isLoaded }: SignsProps) {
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

/** The mark of a branch stands at the end of its line, that of the central idea on its corner. */
function placeMarks(nodes: readonly LayoutNode[], selectedIds: ReadonlySet<string>) {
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
