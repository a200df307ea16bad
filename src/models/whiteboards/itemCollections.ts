import type { EntityManager } from '../../entities/EntityManager'
import { PatchBuilder } from '../../entities/PatchBuilder'
import { newId } from '../../platform/random'
import type { Bounds, Point } from '../attributeTypes'
import { getFirstAttributes, type NewItemValues } from './createItem'
import { createLayout } from './createLayout'
import { getOverlap } from './findDropTarget'
import { getCollectionName, getCollectionText } from './itemDefaults'
import type { ProjectBoardItemModel } from './ProjectBoardItemModel'
import type { ProjectBoardItemAttributes, ProjectBoardItemType } from './whiteboardItemAttributes'

const buildPatches = () => new PatchBuilder<ProjectBoardItemAttributes>()

/**
 * Gathers items in a new collection of this type. The first of them lies on top. All of it is sent together,
 * so that nobody gets a collection with nothing in it.
 */
export function createCollection(
  type: ProjectBoardItemType,
  values: NewItemValues,
  items: readonly ProjectBoardItemModel[],
  entityManager: EntityManager,
): ProjectBoardItemModel {
  const parentId = newId()
  const look = { group: true, name: getCollectionName(), text: getCollectionText() }
  const attributes = getFirstAttributes(type, { ...values, ...look, _id: parentId }, entityManager)
  const batchId = entityManager.beginBatch()
  entityManager.addEntity({ entityType: 'PROJECT_BOARD_ITEM', attributes, batchId })
  items.forEach((entity, index) => {
    const patches = buildPatches().update('parentId', parentId).update('listPosition', index)
    entityManager.updateEntity({ entity, patches: patches.getPatches(), batchId })
  })
  entityManager.commitBatch({ batchId })
  return entityManager.getCollection('PROJECT_BOARD_ITEM').get(parentId) as ProjectBoardItemModel
}

/** Between a collection and what was taken out of it, and between that and the next one. */
const GAP = 20

/** Items of other clients may come without a size. */
const toArea = ({ x, y, width, height }: Bounds): Bounds => ({
  ...{ x, y },
  ...{ width: Math.max(1, width), height: Math.max(1, height) },
})

const sides = { x: 'width', y: 'height' } as const

/** The next place on this axis, beginning right behind the box, where nothing would cover the item. */
function findRoom(
  axis: 'x' | 'y',
  { width, height }: Bounds,
  box: Bounds,
  others: readonly Bounds[],
): Bounds {
  const place = { x: box.x, y: box.y, width, height }
  let next: Bounds | undefined = box
  while (next) {
    place[axis] = next[axis] + next[sides[axis]] + GAP
    next = others.find((other) => getOverlap(other, place) > 0)
  }
  return place
}

/** The nearer of the free places to the right and below. */
function findFreePlace(item: Bounds, box: Bounds, others: readonly Bounds[]): Point {
  const right = findRoom('x', item, box, others)
  const below = findRoom('y', item, box, others)
  const isRight = right.x - box.width - box.x <= below.y - box.height - box.y
  const { x, y } = isRight ? right : below
  return { x, y }
}

/** The item then stands beside its collection, which is drawn as wide as this, where everybody sees it. */
export function takeOutOfCollection(
  item: ProjectBoardItemModel,
  collection: ProjectBoardItemModel,
  drawnWidth: number,
  entityManager: EntityManager,
): void {
  const parentId = collection.getParentId()
  const { models } = entityManager
    .getCollection('PROJECT_BOARD_ITEM')
    .filterByProjectBoardId(collection.getProjectBoardId())
  const layout = createLayout(models, entityManager)
  const section = layout.find(({ id }) => id === parentId)
  const drawn = layout
    .flatMap((node) => (node === section ? node.children : [node]))
    .filter(({ model }) => model.getType() !== 'arrow')
  const node = drawn.find(({ id }) => id === collection.id) ?? collection.getBounds(entityManager)
  const place = findFreePlace(
    toArea(item.getBounds(entityManager)),
    { ...node, width: drawnWidth },
    drawn.filter((each) => each !== node).map(toArea),
  )
  // In a section, places count from its corner.
  const position = { x: place.x - (section?.x ?? 0), y: place.y - (section?.y ?? 0) }
  const patches = buildPatches()
  item.setParentId(entityManager, parentId, patches)
  item.setPosition(entityManager, position, patches)
  if (item.getType() === 'note') item.setListPosition(entityManager, -1, patches)
  entityManager.updateEntity({ entity: item, patches: patches.getPatches() })
}
