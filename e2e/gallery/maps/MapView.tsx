/*
 * Draws one example map in a frame, either whole or near a chosen branch. createMap builds the map
 * on the first render; the frame then reports its width, and only after that are the ground and
 * the sheet drawn. Once the pictures have loaded, their sizes may call for another layout. The
 * engine stays the same object through this, so a version counter tells React to list the nodes
 * again.
 */
import { useEffect, useMemo, useReducer, useState } from 'react'
import { View } from 'react-native'
import { listConnections } from '../../../src/layout/drawing/drawConnections'
import type { MapLooks } from '../../../src/layout/drawing/MapLooks'
import type { LayoutManager } from '../../../src/layout/engine/LayoutManager'
import { Ground } from '../../../src/screens/mindmap/map/sheet/Ground'
import { MapSheet } from '../../../src/screens/mindmap/map/sheet/MapSheet'
import { mapPictures } from '../../../src/screens/mindmap/map/sheet/mapPictures'
import { createMap, type ExampleMap } from './createMap'

export interface MapViewProps extends ExampleMap {
  /** Without one, all of the map is shown. */
  zoom?: number
  /** The branch in the middle. */
  centreId?: string
  activeId?: string
  selectedIds?: readonly string[]
  height?: number
  /** Only the coarse picture of the map. */
  hasSheet?: boolean
}

const isBusy = () => false

function getPictures({ node, flattenTree }: LayoutManager): string[] {
  const nodes = node ? flattenTree(node) : []
  return nodes.flatMap(({ model }) => model.getCoverImageLargeUrl() ?? [])
}

/** Lays the map out again once the sizes of its pictures are known. */
function usePictureSizes(engine: LayoutManager, looks: MapLooks): number {
  const [version, redraw] = useReducer((count: number) => count + 1, 0)
  useEffect(() => {
    // A falsy answer from measure skips the new layout. Otherwise the layout has to come before
    // redraw, since the render that follows reads nodes and bounds from the engine.
    void mapPictures.load(getPictures(engine)).then(() => {
      if (!engine.node || !looks.measure(engine.flattenTree(engine.node))) return
      engine.performLayout()
      redraw()
    })
  }, [engine, looks])
  return version
}

/** A map in a frame of the page, as the screen of the map shows it. */
export function MapView({
  zoom: wantedZoom,
  centreId = 'idea',
  activeId,
  selectedIds,
  height = 520,
  hasSheet = true,
  ...example
}: MapViewProps) {
  // Only the props of the first render make the map; later changes to its branches or style have
  // no effect while it is mounted.
  const [{ engine, looks }] = useState(() => createMap(example, mapPictures.getSize))
  const [width, setWidth] = useState(0)
  const version = usePictureSizes(engine, looks)
  // biome-ignore lint/correctness/useExhaustiveDependencies: another layout, another list
  const nodes = useMemo(
    () => (engine.node ? engine.flattenTree(engine.node) : []),
    [engine, version],
  )
  const selected = useMemo(() => (selectedIds ? new Set(selectedIds) : null), [selectedIds])
  const { mapBounds } = engine
  const centre = engine.lookupNode(null, centreId)
  // This return stays below the hooks, which must run in the same order on each render. An unknown
  // centreId leaves the example empty, even when the whole map is wanted.
  if (!mapBounds || !centre) return null
  // The 200 and 100 leave room around the map. For bounds of 1800 by 940 in a frame of 800 by 520,
  // the smaller of 0.4 and 0.5 is taken, so both directions fit.
  const whole = Math.min(width / (mapBounds.width + 200), height / (mapBounds.height + 100))
  const zoom = wantedZoom ?? whole
  const [x, y] = wantedZoom
    ? [centre.x, centre.y]
    : [mapBounds.getCenterX(), mapBounds.getCenterY()]
  const size = { width: width / zoom, height: height / zoom }
  const frame = { x: x - size.width / 2, y: y - size.height / 2, ...size, zoom }
  // A point is moved first and scaled after, so it ends zoom * (p - x) from the middle of the
  // frame: with x at 500 and a zoom of 0.5, a point at 700 lies 100 to the right.
  const world = [{ scale: zoom }, { translateX: -x }, { translateY: -y }]
  const connections = listConnections(engine, looks)
  const margin = 200
  const bounds = {
    x: mapBounds.x - margin,
    y: mapBounds.y - margin,
    width: mapBounds.width + 2 * margin,
    height: mapBounds.height + 2 * margin,
  }
  return (
    <View
      onLayout={({ nativeEvent: { layout } }) => setWidth(layout.width)}
      style={{ height, overflow: 'hidden', backgroundColor: looks.ground.colour }}
    >
      {width > 0 && (
        <View style={{ position: 'absolute', left: width / 2, top: height / 2, transform: world }}>
          <Ground {...{ looks, nodes, connections, bounds, isBusy }} />
          {hasSheet && (
            <MapSheet
              frame={frame}
              looks={looks}
              nodes={nodes}
              connections={connections}
              activeId={activeId ?? null}
              selectedIds={selected}
              colour={looks.ground.colour}
            />
          )}
        </View>
      )}
    </View>
  )
}
