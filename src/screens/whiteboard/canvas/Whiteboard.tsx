import { useCallback, useEffect, useMemo, useRef, useState } from 'react'
import { Dimensions, StyleSheet, View, type ViewStyle } from 'react-native'
import { useAnimatedStyle, useReducedMotion } from 'react-native-reanimated'
import { useTranslation } from '../../../i18n/useTranslation'
import { type CanvasNode, isDrawn } from '../../../models/whiteboards/createLayout'
import { getOriginBeside, getOriginOfScreenCenter } from '../../../models/whiteboards/itemDefaults'
import type { ProjectBoardModel } from '../../../models/whiteboards/ProjectBoardModel'
import { isFileCollection } from '../../../models/whiteboards/whiteboardItemKinds'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import { useEntityValue } from '../../../ui/base/useEntityValue'
import { CanvasCamera } from '../../../ui/canvas/CanvasCamera'
import { AddToolbarContainer } from '../adding/AddToolbarContainer'
import { BoardItemPanels, type PanelsHandle } from '../panels/BoardItemPanels'
import { ArrowBox } from './ArrowBox'
import { BoardDrag } from './BoardDrag'
import { BoardItemBox } from './BoardItemBox'
import { BoardLayout } from './BoardLayout'
import { BoardSelection } from './BoardSelection'
import { CanvasViewport } from './CanvasViewport'
import { createDragRules } from './createDragRules'
import { DropTargets } from './DropTargets'
import { getCanvasSize } from './getCanvasSize'
import { isInFrame, listAround, listBoardGrips, listBoxes } from './listBoardItems'
import { resize } from './resize'
import { useBoardGestures } from './useBoardGestures'
import { useBoardTouches } from './useBoardTouches'
import { useFilling } from './useFilling'
import { useFollowed } from './useFollowed'
import { useHasContentRight } from './useHasContentRight'
import { WhiteboardContext, type WhiteboardValue } from './WhiteboardContext'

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
    const layout = new BoardLayout(board.id, entityManager)
    const drops = new DropTargets()
    const drag = new BoardDrag(createDragRules({ entityManager, layout, drops, t }))
    return { map: new CanvasCamera(), selection: new BoardSelection(), layout, drops, drag }
  })
  const { map, layout, drops, drag, selection } = parts
  useEffect(() => () => layout.close(), [layout])
  const value = useMemo<WhiteboardValue>(() => {
    const { x, y } = map.camera
    return {
      board,
      selection,
      drops,
      getNode: (id) => layout.getNode(id),
      getCenterOfViewport: () => ({ x: -x.value, y: -y.value }),
      scrollTo: (part, covered) => {
        // When a phone is turned, the view hears of it later.
        const window = Dimensions.get('window')
        const place = covered
          ? getOriginBeside(part, window, covered)
          : getOriginOfScreenCenter(part, window)
        map.scrollTo(place.x, place.y, true, place.scale)
      },
      open: (action) => panels.current?.open(action),
    }
  }, [board, selection, drops, layout, map])
  const colour = useEntityValue(board, 'change:backgroundColor', () => board.get('backgroundColor'))
  const mayEdit = useHasContentRight(board)
  const gesture = useBoardGestures(map, drag, useBoardTouches(layout, value))
  return (
    <WhiteboardContext value={value}>
      <View
        style={[styles.board, { backgroundColor: colour || GROUND }]}
        onLayout={({ nativeEvent: { layout: size } }) => {
          map.resize({ width: size.width, height: size.height })
          if (map.frame) return
          const drawn = layout.nodes.filter(isDrawn)
          const { centre, scale } = getCanvasSize(drawn, Dimensions.get('window').width)
          map.scrollTo(centre.x, centre.y, false, scale)
        }}
      >
        <CanvasViewport map={map} gesture={gesture}>
          <Items {...parts} mayEdit={mayEdit} />
        </CanvasViewport>
        <AddToolbarContainer projectBoardId={board.id} />
        <BoardItemPanels ref={panels} />
      </View>
    </WhiteboardContext>
  )
}

interface ItemsProps {
  map: CanvasCamera
  layout: BoardLayout
  drag: BoardDrag
  selection: BoardSelection
  mayEdit: boolean
}

/** What is near the view. What a finger holds, is selected or has the focus stays wherever it is. */
function Items({ map, layout, drag, selection, mayEdit: isEditable }: ItemsProps) {
  const nodes = useFollowed(layout, 'change', () => layout.nodes)
  const frame = useFollowed(map, 'frame', () => map.frame)
  const selectedId = useFollowed(selection, 'change', () => selection.id)
  const held = useFollowed(drag, 'held', () => drag.held)
  const boxes = useMemo(() => listBoxes(nodes), [nodes])
  const heldIds = useMemo(
    () => new Set(held ? [held.node, ...held.node.children].map(({ id }) => id) : []),
    [held],
  )
  const [focusedId, setFocusedId] = useState<string | null>(null)
  const noteFocus = useCallback(
    (id: string, isReached: boolean) => {
      setFocusedId(id)
      const node = layout.getNode(id)
      if (!node || !isReached) return
      map.stopScrolling()
      // At once: while a key repeats, the view would never follow.
      map.bringIntoView(node, false)
    },
    [layout, map],
  )
  // From there the keyboard goes on to what isn't near.
  const around = useMemo(() => new Set(listAround(boxes, focusedId)), [boxes, focusedId])
  const isKept = useCallback(
    (node: CanvasNode) => heldIds.has(node.id) || node.id === selectedId || around.has(node),
    [heldIds, selectedId, around],
  )
  const near = useMemo(
    () => (frame ? boxes.filter((node) => isInFrame(node, frame) || isKept(node)) : []),
    [boxes, frame, isKept],
  )
  const shown = useFilling(near, frame, isKept, layout.isBusy)
  useEffect(() => {
    drag.grips.value = isEditable ? listBoardGrips(shown, selectedId) : []
  }, [drag, shown, selectedId, isEditable])

  const { travel } = drag
  const moved = useAnimatedStyle(() => ({
    zIndex: 1,
    opacity: 0.7,
    transform: [{ translateX: travel.value.x }, { translateY: travel.value.y }],
  }))
  // Nobody sees what size is stored with a collection of files.
  const corner = held?.isCorner && !isFileCollection(held.node.model) ? held.node : null
  const [width, height] = [corner?.width ?? 0, corner?.height ?? 0]
  const isProportional = corner?.model.isProportionsLocked() === true
  const stretched = useAnimatedStyle<ViewStyle>(
    () => (width > 0 ? resize({ width, height }, travel.value, isProportional) : {}),
    [width, height, isProportional],
  )
  const getHeldStyle = (id: string) => {
    if (held?.isCorner) return id === corner?.id ? stretched : undefined
    return heldIds.has(id) ? moved : undefined
  }
  const isStill = useReducedMotion()
  return shown.map((node) => {
    const box = {
      node,
      zoom: map.camera.zoom,
      held: getHeldStyle(node.id),
      glides: !isStill && layout.isGliding(node.id),
      onHeight: layout.noteHeight,
      onFocus: noteFocus,
    }
    return node.ends ? (
      <ArrowBox key={node.id} layout={layout} {...box} />
    ) : (
      <BoardItemBox key={node.id} {...box} />
    )
  })
}

const styles = StyleSheet.create({ board: { flex: 1 } })
