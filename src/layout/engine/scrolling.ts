import { warn } from '../../log'
import type { PaperItemModel } from '../../models/maps/PaperItemModel'
import { nextTurn } from '../../platform/turn'
import type { LayoutManager } from './LayoutManager'
import type { FollowOptions, SelectionChange } from './SelectionHandler'
import type { LayoutNode, Point, Size } from './types'

type RelationshipView = { getRelationshipCenter(): Point }

export type ScrollOptions = {
  /** Shows where a relationship is, which has no node. */
  view?: RelationshipView
  /** Scrolls at once, without animation. */
  preview?: boolean
}

/** A relationship has no box: this much around its middle is shown. */
const RELATIONSHIP_SIZE: Size = { width: 100, height: 50 }

type Area = Point & Size

export type ScrollTarget = LayoutNode | PaperItemModel | null | undefined

const isNode = (target: object): target is LayoutNode => 'model' in target

export function getDimensionsForRelationship(_item: PaperItemModel, view: RelationshipView) {
  const { x, y } = view.getRelationshipCenter()
  return { x, y, cx: x, cy: y, ...RELATIONSHIP_SIZE }
}

function findArea(
  engine: LayoutManager,
  target: LayoutNode | PaperItemModel,
  view?: RelationshipView,
): Area | null {
  if (isNode(target)) return target
  if (view && target.getType() === 'relationship') return getDimensionsForRelationship(target, view)
  return engine.lookupNode(null, target.id)
}

/** What to hand to the scroller. Only the central idea has its point in the middle of its box. */
function getRectangle(area: Area): Area {
  if (!isNode(area) || area.parent) return area
  const { x, y, width, height } = area
  return { x: x - width / 2, y: y - height / 2, width, height }
}

/** Where the target is; null when it can't be scrolled to. */
function locate(engine: LayoutManager, target: ScrollTarget, view?: RelationshipView): Area | null {
  if (!target) return null
  const item = isNode(target) ? target.model : target
  if (item.getType() === 'category') return null
  const area = findArea(engine, target, view)
  if (area && Number.isFinite(area.x) && Number.isFinite(area.y)) return area
  warn('node/dimension info missing', item.getType(), item.id)
  return null
}

/** Lets the work that is under way end first, such as a layout. */
function scrollSoon(engine: LayoutManager, scroll: () => void): void {
  engine.scroller.stopScrolling()
  nextTurn(scroll)
}

export function centreOnNode(
  engine: LayoutManager,
  target: ScrollTarget,
  animated: boolean,
  options?: ScrollOptions,
): void {
  const area = locate(engine, target, options?.view)
  if (!area) return
  const rectangle = getRectangle(area)
  scrollSoon(engine, () => engine.scroller.centreOnRect(rectangle, animated, options))
}

export function bringIntoView(
  engine: LayoutManager,
  target: ScrollTarget,
  animated: boolean,
  options: ScrollOptions,
): void {
  const area = locate(engine, target, options.view)
  if (!area) return
  const rectangle = getRectangle(area)
  const shown = rectangle === area ? area : { ...rectangle, cx: area.x, cy: area.y }
  if (options.preview) engine.scroller.bringIntoView(shown, false, options)
  else scrollSoon(engine, () => engine.scroller.bringIntoView(shown, animated, options))
}

export function scrollToNode(
  engine: LayoutManager,
  target: ScrollTarget,
  centre: boolean,
  animated: boolean,
): void {
  if (centre) centreOnNode(engine, target, animated)
  else bringIntoView(engine, target, animated, {})
}

/** Remembers the item that alone is selected, and shows it unless it was selected without panning. */
export function selectionChanged(
  engine: LayoutManager,
  { new: selected }: SelectionChange,
  options: FollowOptions = {},
): void {
  const id = selected.length === 1 ? (selected[0]?.id ?? null) : null
  if (id === engine.selection) return
  engine.selection = id
  const node = engine.lookupNode(null, id)
  const { centre = false, pan = true, animated = true } = options
  if (node && pan) scrollToNode(engine, node, centre, animated)
}
