/*
 * Draws a whiteboard at a fixed place, with the real toolbar, selection and panels around
 * simplified items. The wall provides a context value that stands in for the movable canvas;
 * pressing an item changes the selection, and the panels are reached through a ref. Item positions
 * are worked out from the store whenever they are needed and are not kept in state.
 */
import { useEffect, useMemo, useRef } from 'react'
import { Pressable, StyleSheet, useWindowDimensions, View } from 'react-native'
import { createLayout } from '../../../src/models/whiteboards/createLayout'
import type { ProjectBoardModel } from '../../../src/models/whiteboards/ProjectBoardModel'
import { AddToolbarContainer } from '../../../src/screens/whiteboard/adding/AddToolbarContainer'
import { DropTargets } from '../../../src/screens/whiteboard/canvas/DropTargets'
import {
  useSelectedId,
  WhiteboardContext,
  type WhiteboardValue,
} from '../../../src/screens/whiteboard/canvas/WhiteboardContext'
import { WhiteboardSelection } from '../../../src/screens/whiteboard/canvas/WhiteboardSelection'
import {
  BoardItemPanels,
  type PanelsHandle,
} from '../../../src/screens/whiteboard/panels/BoardItemPanels'
import { useForceRender } from '../../../src/ui/base/useForceRender'
import { RteText } from '../../../src/ui/richtext/RteText'
import { Text } from '../../../src/ui/widgets/Text'
import { store } from './store'

const items = store.getCollection('PROJECT_BOARD_ITEM')

/**
 * Takes the items of "wall" whatever boardId says, so the "read" example shows the same items with
 * another board in the context.
 */
const layOut = () => createLayout(items.filterByProjectBoardId('wall').models, store)

interface WallProps {
  boardId?: string
  /** The item that is selected at first. */
  selectedId?: string
  /** Its panel, unless that is its buttons. */
  panel?: 'EDIT' | 'STYLE'
}

/** A whiteboard that can't be moved: each item is a button that selects it. */
export function Wall({ boardId = 'wall', selectedId, panel }: WallProps) {
  const { height } = useWindowDimensions()
  const panels = useRef<PanelsHandle>(null)
  // Has to stay the same object between renders: it owns the selection, and the effect below
  // depends on it. A new value on each render would lose what the user selected.
  const value = useMemo(
    (): WhiteboardValue => ({
      board: store.getCollection('PROJECT_BOARD').get(boardId) as ProjectBoardModel,
      selection: new WhiteboardSelection(),
      drops: new DropTargets(),
      // Lays out afresh on each call, so the node reflects the store as it is now; an unknown id
      // gives null.
      getNode: (id) => layOut().find((node) => node.id === id) ?? null,
      // A fixed point, as there is no scrolling that could move the centre.
      getCenterOfViewport: () => ({ x: 180, y: 500 }),
      getNodes: () => [],
      isSeen: () => true,
      scrollTo: () => {},
      // The ref is read when called, not when the value is made, because the panels are not
      // mounted yet at that time.
      open: (action) => panels.current?.open(action),
    }),
    [boardId],
  )
  // Effects run after refs are attached, so the panels can be opened here. The item is selected
  // first, so that it is already the current one when its panel opens.
  useEffect(() => {
    if (selectedId) value.selection.select(selectedId)
    if (panel) value.open(panel)
  }, [value, selectedId, panel])
  return (
    <WhiteboardContext value={value}>
      <View style={[styles.wall, { height }]}>
        <Items value={value} />
        <AddToolbarContainer projectBoardId="wall" />
        <BoardItemPanels ref={panels} />
      </View>
    </WhiteboardContext>
  )
}

function Items({ value: { selection } }: { value: WhiteboardValue }) {
  const selectedId = useSelectedId()
  // layOut reads the collection outside React's state, so a redraw has to be asked for when items
  // come, go or change.
  useForceRender(items, 'add remove change')
  // The full-size Pressable comes first and so lies beneath the items: a press beside them clears
  // the selection, while a press on one selects it.
  return (
    <>
      <Pressable style={StyleSheet.absoluteFill} onPress={() => selection.select(null)} />
      {layOut().map(({ id, model, x, y, width, height }) => (
        <Pressable
          key={id}
          role="button"
          aria-label={id}
          onPress={() => selection.select(id)}
          style={[
            styles.item,
            { left: x, top: y, width, height, borderColor: id === selectedId ? '#008BFB' : '#ccc' },
            { backgroundColor: model.getFill() },
          ]}
        >
          {model.getType() === 'link' ? <Text>Link</Text> : <RteText item={model} />}
        </Pressable>
      ))}
    </>
  )
}

/**
 * Items sit at the coordinates of the layout, measured from the wall's corner; what reaches beyond
 * the wall is cut off.
 */
const styles = StyleSheet.create({
  wall: { backgroundColor: '#F8FAFB', overflow: 'hidden' },
  item: { position: 'absolute', borderWidth: 1, borderRadius: 8, overflow: 'hidden' },
})
