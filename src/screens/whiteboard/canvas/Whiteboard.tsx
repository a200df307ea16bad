import { type ReactNode, useCallback, useEffect, useMemo, useRef, useState } from 'react'
import { Dimensions, StyleSheet, View } from 'react-native'
import {
  type ComposedGesture,
  GestureDetector,
  type GestureType,
} from 'react-native-gesture-handler'
import Animated, { useAnimatedStyle } from 'react-native-reanimated'
import { useTranslation } from '../../../i18n/useTranslation'
import type { Point } from '../../../models/attributeTypes'
import { isDrawn, listBoxes } from '../../../models/whiteboards/createLayout'
import { liesWithin } from '../../../models/whiteboards/findDropTarget'
import { getOriginBeside, getOriginOfScreenCenter } from '../../../models/whiteboards/itemDefaults'
import type { ProjectBoardModel } from '../../../models/whiteboards/ProjectBoardModel'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import { useEntityValue } from '../../../ui/base/useEntityValue'
import { CanvasCamera } from '../../../ui/canvas/CanvasCamera'
import { CanvasHint } from '../../../ui/canvas/CanvasHint'
import { clipped } from '../../../ui/canvas/clipped'
import { useCanvasKeys } from '../../../ui/canvas/useCanvasKeys'
import { usePointer } from '../../../ui/canvas/usePointer'
import { AddToolbarContainer } from '../adding/AddToolbarContainer'
import { BoardItemPanels, type PanelsHandle } from '../panels/BoardItemPanels'
import { getToolsHeight } from '../panels/QuickActionsSheet'
import { BoardItems } from './BoardItems'
import { DropTargets } from './DropTargets'
import { findOpening } from './findOpening'
import { findPull, getPullCursor } from './findPull'
import { ItemCarrier } from './ItemCarrier'
import { ItemDrag } from './ItemDrag'
import { TurnedView } from './TurnedView'
import { useItemKeys } from './useItemKeys'
import { useWhiteboardGestures } from './useWhiteboardGestures'
import { useWhiteboardTouches } from './useWhiteboardTouches'
import { useHasContentRight, WhiteboardContext, type WhiteboardValue } from './WhiteboardContext'
import { WhiteboardLayout } from './WhiteboardLayout'
import { WhiteboardSelection } from './WhiteboardSelection'

const GROUND = '#F8FAFB'

interface WhiteboardProps {
  board: ProjectBoardModel
}

/** A whiteboard with all that stands on it. */
export function Whiteboard({ board }: WhiteboardProps) {
  const { t } = useTranslation()
  const entityManager = useEntityManager()
  const panels = useRef<PanelsHandle>(null)
  const [parts] = useState(() => {
    const layout = new WhiteboardLayout(board.id, entityManager)
    const drops = new DropTargets()
    const drag = new ItemDrag(entityManager, layout, drops, t)
    const canvas = new CanvasCamera()
    const view = new TurnedView(canvas)
    const carrier = new ItemCarrier(drag, layout)
    return { canvas, view, selection: new WhiteboardSelection(), layout, drops, drag, carrier }
  })
  const { canvas, view, selection, layout, drops, drag, carrier } = parts
  useEffect(() => () => layout.close(), [layout])
  const value = useMemo<WhiteboardValue>(() => {
    const { x, y } = canvas.camera
    return {
      board,
      selection,
      canvas,
      drops,
      noteTitle: drag.titles.note,
      getNode: (id) => layout.getNode(id),
      getCenterOfViewport: () => ({ x: -x.value, y: -y.value }),
      getNodes: () => layout.nodes,
      isSeen: (part) => {
        const { height, ...seen } = canvas.getSeen()
        const covered = getToolsHeight(Dimensions.get('window')) / canvas.camera.zoom.value
        return liesWithin(part, { ...seen, height: height - covered })
      },
      scrollTo: (part, covered) => {
        // When a phone is turned, the view hears of it later.
        const window = Dimensions.get('window')
        const place = covered
          ? getOriginBeside(part, window, covered)
          : getOriginOfScreenCenter(part, window)
        canvas.scrollTo(place.x, place.y, true, place.scale)
      },
      open: (action) => panels.current?.open(action),
    }
  }, [board, selection, drops, layout, drag, canvas])
  const colour = useEntityValue(board, 'change:backgroundColor', () => board.get('backgroundColor'))
  const gesture = useWhiteboardGestures(canvas, drag, useWhiteboardTouches(layout, value))
  return (
    <WhiteboardContext value={value}>
      <View
        style={[styles.board, { backgroundColor: colour || GROUND }]}
        onLayout={({ nativeEvent: { layout: size } }) => {
          view.resize(size, listBoxes(layout.nodes).filter(isDrawn), selection.id)
          if (canvas.frame) return
          const { centre, scale } = findOpening(layout.nodes.filter(isDrawn), size)
          canvas.scrollTo(centre.x, centre.y, false, scale)
        }}
      >
        <CanvasViewport canvas={canvas} drag={drag} carrier={carrier} gesture={gesture}>
          <BoardItems canvas={canvas} layout={layout} drag={drag} />
        </CanvasViewport>
        <FirstSteps layout={layout} />
        <AddToolbarContainer projectBoardId={board.id} />
        <BoardItemPanels ref={panels} />
      </View>
    </WhiteboardContext>
  )
}

function FirstSteps({ layout }: { layout: WhiteboardLayout }) {
  const { t } = useTranslation()
  const mayEdit = useHasContentRight()
  const isEmpty = useEntityValue(layout, 'change', () => layout.nodes.length === 0)
  if (!isEmpty || !mayEdit) return null
  return <CanvasHint isHigh>{t('Tap + to add notes, images and more')}</CanvasHint>
}

interface CanvasViewportProps {
  canvas: CanvasCamera
  drag: ItemDrag
  carrier: ItemCarrier
  gesture: ComposedGesture | GestureType
  children: ReactNode
}

/** The view through which a whiteboard is seen. What stands on it is moved as a whole. */
function CanvasViewport({ canvas, drag, carrier, gesture, children }: CanvasViewportProps) {
  const view = useRef<View>(null)
  useCanvasKeys(view, canvas)
  const getCursor = useCallback(
    (at: Point, near: number) =>
      getPullCursor(findPull(drag.grips.value, drag.titles.heights.value, at, near)),
    [drag],
  )
  usePointer(view, canvas, getCursor)
  useItemKeys(view, canvas, carrier)
  const { x, y, zoom } = canvas.camera
  const world = useAnimatedStyle(() => ({
    transform: [{ scale: zoom.value }, { translateX: x.value }, { translateY: y.value }],
  }))
  return (
    <GestureDetector gesture={gesture}>
      <View ref={view} collapsable={false} style={styles.view}>
        <Animated.View style={[styles.world, world]}>{children}</Animated.View>
      </View>
    </GestureDetector>
  )
}

const styles = StyleSheet.create({
  board: { flex: 1 },
  view: { flex: 1, ...clipped },
  world: { position: 'absolute', left: '50%', top: '50%' },
})
