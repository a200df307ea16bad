/*
 * Turns a short tree of texts into a mind map that is laid out and can be drawn. addBranches
 * flattens the tree into items, which fill a new store; the engine and the looks are then made on
 * that store. The order matters: sizes are measured before the first layout, and the layout type
 * of the style is set before the second, which is persisted.
 */
import { MapLooks, type MapLooksOptions } from '../../../src/layout/drawing/MapLooks'
import type { LayoutManager } from '../../../src/layout/engine/LayoutManager'
import { PaperActions } from '../../../src/layout/engine/PaperActions'
import { StyleManager } from '../../../src/layout/styles/StyleManager'
import type { PaperItemAttributes } from '../../../src/models/maps/branchAttributes'
import { createBlock, createContent, styleBlock } from '../../../src/text/richText/draftContent'
import { createStore } from '../page/createStore'

type Look = Partial<PaperItemAttributes>

/** A branch with what hangs on it. */
export type Branch = string | [text: string, children?: Branch[], look?: Look]

export interface ExampleMap {
  styleId: string
  isDark?: boolean
  idea?: Look
  branches: Branch[]
}

type Items = Record<string, Look>

const LISTS = { attachments: [], comments: [], linkedEntities: [], reactions: [] }

/** By depth, as new maps have them. */
const FONT_SIZES = [36, 33, 29, 26]

function createRichText(text: string, depth: number) {
  const block = createBlock(text, [])
  // Depth 0 gets 36 and depth 2 gets 29; from depth 3 on the size stays at 26.
  const size = `fontsize-${FONT_SIZES[depth] ?? FONT_SIZES.at(-1)}`
  return createContent([{ ...block, inlineStyleRanges: [styleBlock(block, size)] }])
}

function addBranches(items: Items, parentId: string, branches: readonly Branch[]): void {
  // The number of parts in the parent's id is the depth of its children: idea gives 1, idea-2
  // gives 2.
  const depth = parentId.split('-').length
  branches.forEach((branch, index) => {
    // A plain string becomes a list of one, so children is empty, which ends the recursion, and
    // look is undefined, which spreads to nothing.
    const [text, children = [], look] = typeof branch === 'string' ? [branch] : branch
    const id = `${parentId}-${index}`
    // Main branches alternate, even ones to the right. Deeper ones follow their parent, whose item
    // must therefore be stored before its children are added.
    const side = parentId === 'idea' ? index % 2 === 0 : items[parentId]?.relative?.x !== -300
    items[id] = {
      ...{ ...LISTS, type: 'node', paperId: 'map', text, parentId },
      richText: createRichText(text, depth),
      relative: { x: side ? 300 : -300, y: index * 60 },
      listPosition: 1024 * (index + 1),
      ...look,
    }
    addBranches(items, id, children)
  })
}

/** A mind map in a style, laid out, with all that its drawing needs. */
export function createMap(
  { styleId, isDark = false, idea, branches }: ExampleMap,
  getPictureSize: MapLooksOptions['getPictureSize'],
): {
  engine: LayoutManager
  looks: MapLooks
} {
  const items: Items = {
    idea: {
      ...{ ...LISTS, type: 'mainidea', paperId: 'map', text: 'Opening Day' },
      richText: createRichText('Opening Day', 0),
      ...{ relative: { x: 500, y: 500 }, nodeWidth: 'medium-w', nodeHeight: 'medium-h' },
      ...idea,
    },
  }
  addBranches(items, 'idea', branches)
  const store = createStore({
    USER: {
      me: { fullname: 'Mia Berg' },
      ann: { fullname: 'Ann Lee', avatarPalette: 'PALETTE_3' },
    },
    PAPER: {
      map: { name: 'Opening Day', themeId: styleId, layoutType: 'FULL', dark: isDark },
      other: { name: 'Our Year' },
    },
    PAPER_ITEM: items,
  })
  // Nobody else hears of the places.
  Object.assign(store, { queueCustomMessage: () => {} })
  const styles = new StyleManager(store)
  const paper = store.getCollection('PAPER').get('map')
  paper?.set('backgroundColor', styles.getBackgroundColourForStyle(styleId))
  styles.styleChanged('map', styleId, false)
  // Every map made here has the paper id map, so the class is reset before the engine of the next
  // one is made.
  PaperActions.reset()
  const engine = new PaperActions({ entityManager: store, paperId: 'map' }).getLayoutManager()
  if (!engine || !paper) throw new Error('There is no map')
  const held = store.getCollection('PAPER_ITEM')
  engine.initialiseModel(held.filterByType('mainidea'), null, null)
  const looks = new MapLooks({
    entityManager: store,
    paper,
    getPictureSize,
    showsCreators: () => true,
  })
  if (engine.node) looks.measure(engine.flattenTree(engine.node))
  engine.performLayout()
  paper.set('layoutType', styles.getLayoutForStyle(styleId))
  engine.performLayout({ persist: true })
  return { engine, looks }
}
