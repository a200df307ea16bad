import type { EntityManager } from '../../entities/EntityManager'
import type { StateOptions } from '../../models/maps/branchIndicators'
import { getLeft } from '../engine/nodeAreas'
import type { LayoutNode, Point } from '../engine/types'
import type { BranchShape } from '../geometry/BranchShape'
import { getStringWidth } from '../text/getStringWidth'
import { makeReadable } from './contrast'
import type { Area, PillIcon, PillKind, PillLook } from './types'

const PILL_HEIGHT = 16
const PADDING = 12
const ICON_WIDTH = 12
const GAP_ON_BOX = 4
const GAP_ON_LINE = 1

/** From the outer end of a line to its first pill; an active branch has a handle there. */
const END_MARGIN = 16
const ACTIVE_END_MARGIN = 26

const INK_CONTRAST = 2.2
const USUAL_COLOUR = '#bed5e5'
const UNSEEN_COLOURS = new Set(['#ffffff', 'transparent', ''])

const ICONS: Record<PillKind, PillIcon> = {
  collapse: 'collapse',
  expand: 'expand',
  votes: 'like',
  notes: 'editor_notes_tab',
  attachments: 'attachments',
  tasks: 'task',
  comments: 'editor_comment_tab',
}

type Pill = { kind: PillKind; count: number; width: number }

const createPill = (kind: PillKind, count = 0): Pill => {
  const content = count > 0 ? 16 + getStringWidth(String(count), 10, 'regular') : ICON_WIDTH
  return { kind, count, width: content + PADDING }
}

/** In the order in which they stand on a box. The bar of an active organic branch has the details. */
function listPills(options: StateOptions, isActive: boolean, isOrganic: boolean): Pill[] {
  const { collapsedCount, votesCount, attachmentsCount, tasksCount, commentsCount } = options
  const pills: Pill[] = []
  if (options.showCollapse && isActive) pills.push(createPill('collapse'))
  if (options.showExpand) pills.push(createPill('expand', collapsedCount))
  if (votesCount > 0) pills.push(createPill('votes', votesCount))
  if (isOrganic && isActive) return pills
  if (options.hasDescription) pills.push(createPill('notes'))
  if (attachmentsCount > 0) pills.push(createPill('attachments', attachmentsCount))
  if (tasksCount > 0) pills.push(createPill('tasks', tasksCount))
  if (commentsCount > 0) pills.push(createPill('comments', commentsCount))
  return pills
}

const DETAILS = new Set<PillKind>(['notes', 'attachments', 'tasks', 'comments'])

/**
 * From the branch's end inwards, so that the details read the same on both sides of the map. They hang
 * below the line, also where it is steep: the text is above.
 */
function placeOnLine(
  pills: readonly Pill[],
  shape: BranchShape,
  isOnRight: boolean,
  margin: number,
): Point[] {
  const details = pills.filter(({ kind }) => DETAILS.has(kind))
  const others = pills.filter(({ kind }) => !DETAILS.has(kind))
  const places = new Map<Pill, Point>()
  let distance = margin
  for (const pill of [...others, ...(isOnRight ? details.reverse() : details)]) {
    const { x, y } = shape.getPointAtLength(distance)
    const inner = shape.getPointAtLength(distance + pill.width)
    places.set(pill, { x: isOnRight ? x - pill.width : x, y: Math.max(y, inner.y) })
    distance += pill.width + GAP_ON_LINE
  }
  return pills.map((pill) => places.get(pill) ?? shape.getEnd())
}

/** In a row on the lower edge of the box. */
function placeOnBox(pills: readonly Pill[], node: LayoutNode): Point[] {
  const gaps = GAP_ON_BOX * (pills.length - 1)
  const width = pills.reduce((sum, pill) => sum + pill.width, gaps)
  let x = getLeft(node) + (node.width - width) / 2
  return pills.map((pill) => {
    const place = { x, y: node.y + (node.height - PILL_HEIGHT) / 2 }
    x += pill.width + GAP_ON_BOX
    return place
  })
}

function getColour({ model }: LayoutNode): string {
  const colour = model.getStrokeColour() ?? ''
  return UNSEEN_COLOURS.has(colour.toLowerCase()) ? USUAL_COLOUR : colour
}

/** The signs of a branch. One without a box has them along its line. */
export function drawPills(
  node: LayoutNode,
  shape: BranchShape | null,
  { isActive, isOrganic }: { isActive: boolean; isOrganic: boolean },
  entityManager: EntityManager,
): PillLook[] {
  const pills = listPills(node.model.getStateOptions(entityManager), isActive, isOrganic)
  if (pills.length === 0) return []
  const margin = isActive && isOrganic ? ACTIVE_END_MARGIN : END_MARGIN
  const isLine = shape !== null && !node.model.isBoxBranch()
  const places = isLine
    ? placeOnLine(pills, shape, node.right === true, margin)
    : placeOnBox(pills, node)
  const colour = getColour(node)
  const ink = makeReadable('#ffffff', [colour], INK_CONTRAST)
  return pills.map(({ kind, count, width }, i) => ({
    ...{ kind, count, icon: ICONS[kind], colour, ink },
    ...{ ...places[i], width, height: PILL_HEIGHT },
  }))
}

/** The pill at a point, or near it: they are smaller than a finger. */
export function findPill(
  pills: readonly PillLook[],
  { x, y }: Point,
  reach: number,
): PillLook | null {
  const getDistanceTo = (area: Area) =>
    Math.hypot(
      Math.max(area.x - x, 0, x - area.x - area.width),
      Math.max(area.y - y, 0, y - area.y - area.height),
    )
  let [nearest, distance]: [PillLook | null, number] = [null, reach]
  for (const pill of pills) {
    const own = getDistanceTo(pill)
    if (own > distance) continue
    nearest = pill
    distance = own
  }
  return nearest
}
