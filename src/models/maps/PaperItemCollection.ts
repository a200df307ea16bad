/*
 * Builds each item with the class that its type calls for and answers questions about items that
 * may belong to several mind maps. The filters return collections, so the broader ones are chained
 * into narrower ones, by map, then parent, then type. Walking the tree gives a plain array instead
 * and relies on the inherited lookup of children by parent id.
 */
import type { ModelClass } from '../../entities/BaseCollection'
import { CanvasItemCollection } from '../canvas/CanvasItemCollection'
import type { PaperItemType } from './branchAttributes'
import { CategoryModel } from './CategoryModel'
import { getAngle, orderAroundParent } from './clockwise'
import { IdeaModel } from './IdeaModel'
import { NodeModel } from './NodeModel'
import { isOrganicTheme } from './organicThemes'
import { PaperItemModel } from './PaperItemModel'
import { RelationshipModel } from './RelationshipModel'

/**
 * `satisfies` makes the compiler demand a class for a newly added type, while each entry keeps its
 * exact class.
 */
const KINDS = {
  mainidea: IdeaModel,
  node: NodeModel,
  relationship: RelationshipModel,
  category: CategoryModel,
} satisfies Record<PaperItemType, ModelClass>

export class PaperItemCollection extends CanvasItemCollection<PaperItemModel> {
  static override readonly model = PaperItemModel

  /** The class of an item's kind; null when its attributes name none. */
  getModelForType(attributes: { type?: string } | null | undefined): ModelClass | null {
    const type = attributes?.type ?? ''
    // Without the own-key test, the type 'constructor' would yield a function inherited from
    // Object.
    return Object.hasOwn(KINDS, type) ? KINDS[type as PaperItemType] : null
  }

  protected override getModelClass(attributes: { type?: string }): ModelClass {
    // An unknown type still gets the base class, whose constructor then refuses attributes without
    // a type or a mind map.
    return this.getModelForType(attributes) ?? PaperItemModel
  }

  // Tree

  /**
   * Depth first, each item before its own children, siblings oldest first. An item that `test`
   * refuses is left out with all that hangs on it.
   */
  getDescendants(
    paperItem: PaperItemModel,
    test: (item: PaperItemModel) => boolean = () => true,
  ): PaperItemModel[] {
    const descendants: PaperItemModel[] = []
    // The array serves as a stack, taken from its end, hence the reversal: children 2 and 3 go in
    // as 3, 2 and come out as 2, 3. `toReversed` copies, so the looked-up list stays as it is.
    const next = this.getChildren(paperItem.id).toReversed()
    // An item has one parent, so a circle reached from the start must contain the start; comparing
    // with that one id is enough to end the walk.
    for (let item = next.pop(); item; item = next.pop()) {
      // Only a loop of broken links leads back.
      if (item.id === paperItem.id || !test(item)) continue
      descendants.push(item)
      for (const child of this.getChildren(item.id).toReversed()) next.push(child)
    }
    return descendants
  }

  /** The central ideas and the branches that hang on something. */
  filterOutOrphans(): PaperItemCollection {
    return this.keep((item) => item.isMainIdea() || (item.isNode() && item.has('parentId')))
  }

  // Items of one mind map

  /** The central idea, found without going through all items. */
  getMainIdea(paperId: string): PaperItemModel | undefined {
    return this.getChildren('').find((item) => item.isMainIdea() && item.getPaperId() === paperId)
  }

  filterByPaperId(paperId: string): PaperItemCollection {
    return this.filterByKeyValue('paperId', paperId)
  }

  filterByPaperIdAndType(paperId: string, type: PaperItemType): PaperItemCollection {
    return this.filterByPaperId(paperId).filterByType(type)
  }

  filterRootsByPaperId(paperId: string): PaperItemCollection {
    // Relationships and categories without a parent are roots too, not just the central idea.
    return this.filterByPaperId(paperId).filterByParentId(null)
  }

  filterRootsByPaperIdAndTypes(
    paperId: string,
    types: readonly PaperItemType[],
  ): PaperItemCollection {
    return this.filterRootsByPaperId(paperId).filterByTypes(types)
  }

  filterOutOrphansForPaperId(paperId: string): PaperItemCollection {
    return this.filterByPaperId(paperId).filterOutOrphans()
  }

  // Links

  filterBySourceTargetId(id: string): PaperItemCollection {
    // Either end counts, whatever the item's type; filterRelationshipsById narrows this to
    // relationships.
    return this.keep((item) => item.get('sourceId') === id || item.get('targetId') === id)
  }

  filterRelationshipsById(id: string): PaperItemCollection {
    return this.filterBySourceTargetId(id).filterByType('relationship')
  }

  filterByLinkedEntities(id: string): PaperItemCollection {
    // Compares ids without their entity type, so filterByLinkedTaskId also finds an item whose
    // link with that id is not to a task.
    return this.keep((item) => item.getLinkedEntities().some(({ entityId }) => entityId === id))
  }

  filterByLinkedTaskId(id: string): PaperItemCollection {
    return this.filterByLinkedEntities(id)
  }

  // Where layouts put them

  /** Around the parent, beginning at the top. */
  orderByClockwise(themeId: string | null): PaperItemCollection {
    const isOrganic = isOrganicTheme(themeId)
    return this.derive(isOrganic ? this.sortBy(getAngle) : orderAroundParent(this.models))
  }

  // Promised to other programs. Nothing here calls what follows.

  filterByPaperIdAndTypes(paperId: string, types: readonly PaperItemType[]): PaperItemCollection {
    return this.filterByPaperId(paperId).filterByTypes(types)
  }

  filterByPaperIdAndNotType(paperId: string, type: PaperItemType): PaperItemCollection {
    return this.filterByPaperId(paperId).filterByNotType(type)
  }

  filterRootsByPaperIdAndType(paperId: string, type: PaperItemType): PaperItemCollection {
    return this.filterRootsByPaperId(paperId).filterByType(type)
  }

  filterByNoTasks(): PaperItemCollection {
    return this.keep((item) => item.getLinkedTaskIds().length === 0)
  }

  filterByXPosition(x: number): PaperItemCollection {
    // An exact match; an item not placed yet has null here and is left out.
    return this.keep((item) => item.getAbsoluteX() === x)
  }

  filterByDepth(depth: number): PaperItemCollection {
    // Signed: 2 does not find the items at -2, on the left of the central idea.
    return this.keep((item) => item.depth === depth)
  }

  orderByY(): PaperItemCollection {
    return this.derive(this.sortBy((item) => item.getAbsoluteY()))
  }

  // Attributes

  filterByDataKeyValue(key: string, value: unknown): PaperItemCollection {
    return this.keep((item) => {
      const data = item.get('data')
      // An item without data is left out even when `value` is undefined.
      return !!data && data[key] === value
    })
  }

  filterByNotTypes(types: readonly PaperItemType[]): PaperItemCollection {
    return this.keep((item) => !types.includes(item.getType()))
  }

  excludePaperItem(id: string): PaperItemCollection {
    return this.keep((item) => item.id !== id)
  }
}
