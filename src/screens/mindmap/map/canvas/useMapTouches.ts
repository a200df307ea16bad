import { useEffect, useMemo, useRef } from 'react'
import type { EntityManager } from '../../../../entities/EntityManager'
import type { Point } from '../../../../layout/engine/types'
import type { CanvasCamera } from '../../../../ui/canvas/CanvasCamera'
import type { Grip } from '../../../../ui/canvas/findGrip'
import { doubleTap } from '../../../../ui/doubleTap'
import { isSecondHalf } from '../../../../ui/kit/press/skipDoublePress'
import type { PaperMiniMapProps } from '../PaperMiniMap'
import { showWithTools } from './ActionLayer'
import { findTouched, type Touched } from './findTouched'
import type { MapLayout } from './MapLayout'
import { fold, getPillTab, vote } from './pressPill'
import { NEARBY } from './secondTap'
import type { MapTouches } from './useMapGestures'

interface TouchOptions extends PaperMiniMapProps {
  entityManager: EntityManager
  layout: MapLayout
  map: CanvasCamera
  /** Of the active branch. */
  handles: readonly Grip[]
  isFar: boolean
}

interface TapOptions extends TouchOptions {
  isByMouse: boolean
}

/** So soon, a second tap in the same place is meant for the branch that the first one has found. A busy phone takes a while. */
const SOON = 600

/** What taps and long presses on the map do. */
export function useMapTouches(options: TouchOptions): MapTouches {
  const latest = useRef(options)
  useEffect(() => {
    latest.current = options
  })
  return useMemo(() => {
    const find = (at: Point): Touched | null => {
      const { layout, handles, activeItemId: activeId, isFar } = latest.current
      return findTouched(layout, at, handles, { activeId, isFar })
    }
    let last = { finger: { x: 0, y: 0 }, place: { x: 0, y: 0 }, time: Number.NEGATIVE_INFINITY }
    /** The first half of a double tap leads the map to the tools of a branch: the second one counts as if it hadn't. */
    const findMeant = (at: Point): Touched | null => {
      const { x, y, zoom } = latest.current.map.getPlace()
      const finger = { x: at.x + x, y: at.y + y }
      const distance = Math.hypot(finger.x - last.finger.x, finger.y - last.finger.y) * zoom
      const isSecond = Date.now() - last.time < SOON && distance < NEARBY
      const place = isSecond ? last.place : { x, y }
      const touched = find({ x: finger.x - place.x, y: finger.y - place.y })
      // A folded branch stays below the finger, though the map moves: a tap soon after is for what is there now.
      const time = touched?.on === 'branch' ? Date.now() : Number.NEGATIVE_INFINITY
      last = { finger, place, time }
      return touched
    }
    return {
      onTap: (at, isByMouse) => {
        const { layout, map, activeItemId } = latest.current
        const active = layout.getNode(activeItemId)
        // It has held the map, which may have been on its way there.
        if (isSecondHalf()) return layout.engine.bringIntoView(active)
        const touched = findMeant(at)
        // As above.
        if (touched?.on === 'branch' && touched.node === active) showWithTools(map, active, layout)
        tap(touched, { ...latest.current, isByMouse })
      },
      onLongPress: (at) => {
        const touched = find(at)
        if (touched?.on === 'branch') latest.current.onLongPressPaperItem(touched.node.id)
      },
      isTouchable: (at) => find(at) !== null,
      onBusy: (isBusy) => {
        const { layout } = latest.current
        if (isBusy) layout.hold()
        else layout.release()
      },
    }
  }, [])
}

function tap(touched: Touched | null, options: TapOptions): void {
  const { onPressPaperItem } = options
  if (!touched) onPressPaperItem(null)
  else if (touched.on === 'pill') tapPill(touched, options)
  else if (touched.on === 'card')
    options.onOpenMap(touched.node.model.get('referencedEntity')?._id ?? '')
  else tapTwice(touched, options)
}

function tapPill({ node, pill }: Touched & { on: 'pill' }, options: TouchOptions): void {
  const { entityManager, layout, onPressGoTo } = options
  const { model } = node
  const tab = getPillTab(pill)
  if (tab) onPressGoTo(model.id, tab)
  // The bar of the central idea has a button for it.
  else if (pill === 'votes') model.isMainIdea() || vote(model, entityManager)
  else fold(layout, node, pill === 'collapse', entityManager)
}

const tapTwice = doubleTapOn((touched, isDouble, options) => {
  const { selectedItemIds, onLongPressPaperItem, onPressGoTo, onPressPaperItem } = options
  if (touched.on === 'connection') {
    if (isDouble && !selectedItemIds) onPressGoTo(touched.id, 'STYLE')
    // It lies on the ground, and a single tap is for that.
    else onPressPaperItem(null)
    return
  }
  const { id } = touched.node
  if (touched.on === 'branch' && selectedItemIds) onLongPressPaperItem(id)
  // On a phone, the keyboard would hide the tabs of the page.
  else if (isDouble) onPressGoTo(id, 'STYLE', options.isByMouse)
  else if (touched.on === 'branch') onPressPaperItem(id)
})

function doubleTapOn(
  handle: (touched: Touched, isDouble: boolean, options: TapOptions) => void,
): (touched: Touched, options: TapOptions) => void {
  const onTap = doubleTap<[Touched, TapOptions]>(([touched, options], kind) =>
    handle(touched, kind === 'DOUBLE_TAP', options),
  )
  return (touched, options) => onTap([touched, options])
}
