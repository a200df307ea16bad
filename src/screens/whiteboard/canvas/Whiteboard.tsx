import { type ReactNode, useEffect, useMemo, useRef, useState } from 'react'
import { Dimensions, StyleSheet, View } from 'react-native'
import {
  type ComposedGesture,
  GestureDetector,
  type GestureType,
} from 'react-native-gesture-handler'
import Animated, { useAnimatedStyle } from 'react-native-reanimated'
import { useTranslation } from '../../../i18n/useTranslation'
import { isDrawn } from '../../../models/whiteboards/createLayout'
import { getOriginBeside, getOriginOfScreenCenter } from '../../../models/whiteboards/itemDefaults'
import type { ProjectBoardModel } from '../../../models/whiteboards/ProjectBoardModel'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import { useEntityValue } from '../../../ui/base/useEntityValue'
import { CanvasCamera } from '../../../ui/canvas/CanvasCamera'
import { CanvasHint } from '../../../ui/canvas/CanvasHint'
import { clipped } from '../../../ui/canvas/clipped'
import { useCanvasKeys } from '../../../ui/canvas/useCanvasKeys'
import { AddToolbarContainer } from '../adding/AddToolbarContainer'
import { BoardItemPanels, type PanelsHandle } from '../panels/BoardItemPanels'
import { BoardItems } from './BoardItems'
import { DropTargets } from './DropTargets'
import { findOpening } from './findOpening'
import { ItemDrag } from './ItemDrag'
import { listBoxes } from './listBoardItems'
import { TurnedView } from './TurnedView'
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
    return { canvas, view, selection: new WhiteboardSelection(), layout, drops, drag }
  })
  const { canvas, view, selection, layout, drops, drag } = parts
  useEffect(() => () => layout.close(), [layout])
  const value = useMemo<WhiteboardValue>(() => {
    const { x, y } = canvas.camera
    return {
      board,
      selection,
      canvas,
      drops,
      getNode: (id) => layout.getNode(id),
      getCenterOfViewport: () => ({ x: -x.value, y: -y.value }),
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
  }, [board, selection, drops, layout, canvas])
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
        <CanvasViewport canvas={canvas} gesture={gesture}>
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
  gesture: ComposedGesture | GestureType
  children: ReactNode
}

/** The view through which a whiteboard is seen. What stands on it is moved as a whole. */
function CanvasViewport({ canvas, gesture, children }: CanvasViewportProps) {
  const view = useRef<View>(null)
  useCanvasKeys(view, canvas)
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
