/*
 * Draws whiteboard items by id in a wrapping row, without the canvas they normally lie on. Their
 * layout is computed once from the whole store; Items looks each id up in it and hands the node to
 * Item. Item gives it a box of its size and a context of its own, and puts the children of a
 * section on top.
 */
import { StyleSheet, View } from 'react-native'
import { type CanvasNode, createLayout } from '../../../src/models/whiteboards/createLayout'
import { DropTargets } from '../../../src/screens/whiteboard/canvas/DropTargets'
import { WhiteboardContext } from '../../../src/screens/whiteboard/canvas/WhiteboardContext'
import { WhiteboardSelection } from '../../../src/screens/whiteboard/canvas/WhiteboardSelection'
import { BoardItemFactory } from '../../../src/screens/whiteboard/items/BoardItemFactory'
import { UploadManagerContext } from '../../../src/ui/upload/UploadManagerContext'
import { store } from './store'

/**
 * Filled once, when the module loads. An item added to the store later gets no node here, so its
 * id could not be drawn through Items.
 */
const nodes = new Map(
  createLayout(store.getCollection('PROJECT_BOARD_ITEM').models, store).map((node) => [
    node.id,
    node,
  ]),
)

const uploads = {
  addListener() {},
  removeListener() {},
  // Only the item with the id "uploading" has an upload under way; the others get an empty list.
  getLinkedUploads: ({ entityId }: { entityId: string }) =>
    entityId === 'uploading' ? [{ status: 'UPLOADING' }] : [],
}

interface ItemsProps {
  ids: readonly string[]
  isOver?: boolean
  isSelected?: boolean
}

export function Items({ ids, isOver, isSelected }: ItemsProps) {
  return (
    <UploadManagerContext value={uploads as never}>
      <View style={styles.items}>
        {ids.map((id) => {
          // An id without a node is left out instead of failing.
          const node = nodes.get(id)
          return node && <Item key={id} node={node} isOver={isOver} isSelected={isSelected} />
        })}
      </View>
    </UploadManagerContext>
  )
}

type ItemProps = Omit<ItemsProps, 'ids'> & { node: CanvasNode }

/** As the canvas places it, with what lies in a section above it. */
function Item({ node, isOver = false, isSelected = false }: ItemProps) {
  const { id, x, y, width, height, model, children } = node
  // Made anew for each item and each render, so marking one item as held over does not touch its
  // neighbours.
  const drops = new DropTargets()
  if (isOver) drops.setOver(id)
  // Children carry coordinates in the same space as their section, so its corner is subtracted: a
  // child at x 116 in a section at x 100 gets left 16. The cast is needed because only drops and
  // selection are filled in.
  return (
    <WhiteboardContext value={{ drops, selection: new WhiteboardSelection() } as never}>
      <View role="group" aria-label={id} style={{ width, height }}>
        <BoardItemFactory node={node} />
        {model.getType() === 'section' &&
          children.map((child) => (
            <View
              key={child.id}
              style={[
                styles.child,
                { left: child.x - x, top: child.y - y, width: child.width, height: child.height },
              ]}
            >
              <BoardItemFactory node={child} />
            </View>
          ))}
        {isSelected && <View style={styles.frame} />}
      </View>
    </WhiteboardContext>
  )
}

const styles = StyleSheet.create({
  items: { flexDirection: 'row', flexWrap: 'wrap', gap: 48, paddingVertical: 40 },
  child: { position: 'absolute' },
  frame: {
    ...StyleSheet.absoluteFill,
    borderWidth: 1,
    borderColor: '#008BFB',
    pointerEvents: 'none',
  },
})
