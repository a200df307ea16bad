import { type PropsWithChildren, useEffect, useRef } from 'react'
import { StyleSheet, View, type ViewStyle } from 'react-native'
import type { LayoutNode } from '../../../../layout/engine/types'
import { useEntityManager } from '../../../../ui/base/useEntityManager'
import type { CanvasCamera } from '../../../../ui/canvas/CanvasCamera'
import { branchTabs } from '../../branch/branchTabs'
import { ActionBar } from '../tools/ActionBar'
import { AddButtons } from '../tools/AddButtons'
import { BAR, findBarAnchor, getBarWidth, listAddPlaces } from '../tools/barGeometry'
import { FoldButton } from './FoldButton'
import type { MapLayout } from './MapLayout'
import { MapPlace } from './MapPlace'
import type { MapSurfaceProps } from './MapSurface'
import { vote } from './pressPill'
import { useToolFocus } from './useToolFocus'

interface ActionLayerProps extends Omit<MapSurfaceProps, 'frame'> {
  /** While a finger moves a branch, or several are chosen. */
  isHidden: boolean
}

/** What the bar and the buttons of a branch take at a zoom, in units of the map. */
function getReach(node: LayoutNode, zoom: number) {
  const { x } = findBarAnchor(node)
  const half = getBarWidth(MOST_BUTTONS) / 2 / zoom
  const ends = listAddPlaces(node).map((place) =>
    place.side === 'left' ? place.x - BUTTON / zoom : place.x + BUTTON / zoom,
  )
  const [left, right] = [Math.min(x - half, ...ends), Math.max(x + half, ...ends)]
  const top = node.y - node.height / 2 - (BAR.height + BAR.pointer + BAR.rise) / zoom
  const bottom = node.y + Math.max(node.height / 2, BUTTON / zoom)
  return { x: left, y: top, width: right - left, height: bottom - top }
}

/** Of the add buttons, in pixels. */
const BUTTON = 50

/** In the bar: one for each tab of the branch's page, and the vote. */
const MOST_BUTTONS = branchTabs.length + 1

/** Leads to a branch and its tools, no farther than needed. */
export const showWithTools = (map: CanvasCamera, node: LayoutNode): void =>
  map.bringIntoView(getReach(node, map.camera.zoom.value), true, { edge: 8 })

/** What can be done with the active branch, beside it. It follows the map and keeps its size. */
export function ActionLayer(props: ActionLayerProps) {
  const { layout, map, size, paper, activeItemId, isHidden, ...actions } = props
  const entityManager = useEntityManager()
  const node = useShownNode(layout, activeItemId)
  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each branch, and when a phone is turned
  useEffect(() => {
    if (node && size && !isHidden) showWithTools(map, node)
  }, [map, node?.id, size])
  if (!node || isHidden) return null
  const { id, model } = node
  return (
    <Tools id={id}>
      {listAddPlaces(node).map((place) => (
        <MapPlace key={place.side} map={map} at={place}>
          <AddButtons
            node={node}
            paper={paper}
            side={place.side}
            onAdd={(side, isBox) => actions.onPressAdd(id, side, isBox)}
          />
        </MapPlace>
      ))}
      <FoldButton layout={layout} map={map} node={node} />
      <MapPlace map={map} at={findBarAnchor(node)}>
        <ActionBar
          node={node}
          paper={paper}
          onGoTo={(tab) => actions.onPressGoTo(id, tab)}
          onVote={() => vote(model, entityManager)}
        />
      </MapPlace>
    </Tools>
  )
}

/**
 * A new branch gets its place with the next layout. Until then the tools of the one before stay: the
 * keyboard comes back to them from the dialog, and would lead the map elsewhere if they had gone.
 */
function useShownNode(layout: MapLayout, activeId: string | null): LayoutNode | null {
  const items = useEntityManager().getCollection('PAPER_ITEM')
  const before = useRef<LayoutNode | null>(null)
  const node = layout.getNode(activeId)
  // One that is folded away has its place.
  const isComing =
    !layout.engine.lookupNode(null, activeId, true) &&
    layout.getNode(items.get(activeId)?.getParentId() ?? null) !== null
  const shown = isComing ? before.current : node
  useEffect(() => {
    before.current = shown
  }, [shown])
  return shown
}

function Tools({ id, children }: PropsWithChildren<{ id: string }>) {
  const view = useRef<View>(null)
  useToolFocus(view, id)
  return (
    <View ref={view} pointerEvents="box-none" style={[StyleSheet.absoluteFill, STILL]}>
      {children}
    </View>
  )
}

/** A browser would enlarge the whole page when two fingers part on the tools. */
const STILL = { touchAction: 'none' } as ViewStyle
