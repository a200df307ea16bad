import type { ModelClass } from '../entities/BaseCollection'
import { getParentIds } from './ancestry'
import { byCreatedAt } from './byCreatedAt'
import { CategoryModel } from './CategoryModel'
import { ChainableCollection } from './ChainableCollection'
import { IdeaModel } from './IdeaModel'
import { NodeModel } from './NodeModel'
import type { PaperItemType } from './PaperItemModel'
import { PaperItemModel } from './PaperItemModel'
import { RelationshipModel } from './RelationshipModel'

const KINDS = {
  mainidea: IdeaModel,
  node: NodeModel,
  relationship: RelationshipModel,
  category: CategoryModel,
} satisfies Record<PaperItemType, ModelClass>

/** The items of all mind maps, oldest first. */
export class PaperItemCollection extends ChainableCollection<PaperItemModel> {
  static override readonly model = PaperItemModel

  static override readonly comparator = byCreatedAt

  /** The class of an item's kind; null when its attributes name none. */
  getModelForType(attributes: { type?: string } | null | undefined): ModelClass | null {
    const type = attributes?.type ?? ''
    return Object.hasOwn(KINDS, type) ? KINDS[type as PaperItemType] : null
  }

  protected override getModelClass(attributes: { type?: string }): ModelClass {
    return this.getModelForType(attributes) ?? PaperItemModel
  }

  getParentIds(paperItem: PaperItemModel): string[] {
    return getParentIds(this, paperItem)
  }

  /** Depth first, each item before its own children, siblings oldest first. */
  getDescendants(paperItem: PaperItemModel): PaperItemModel[] {
    const children = this.groupBy((each) => each.get('parentId') ?? '')
    const descendants: PaperItemModel[] = []
    const next = [paperItem]
    for (let item = next.pop(); item; item = next.pop()) {
      if (item !== paperItem) descendants.push(item)
      for (const child of children.get(item.id)?.toReversed() ?? []) {
        // Only a loop of broken links leads back.
        if (child !== paperItem) next.push(child)
      }
    }
    return descendants
  }

  filterByPaperId(paperId: string): PaperItemCollection {
    return this.keep((paperItem) => paperItem.get('paperId') === paperId)
  }

  filterByParentId(parentId: string | null): PaperItemCollection {
    return this.keep((paperItem) => paperItem.get('parentId') === parentId)
  }

  filterByPaperIdAndType(paperId: string, type: PaperItemType): PaperItemCollection {
    return this.keep(
      (paperItem) => paperItem.get('paperId') === paperId && paperItem.get('type') === type,
    )
  }

  /** The items that link this task. */
  filterByLinkedTaskId(taskId: string): PaperItemCollection {
    return this.keep((paperItem) =>
      paperItem.get('linkedEntities').some(({ entityId }) => entityId === taskId),
    )
  }
}
