import { getParentIds } from './ancestry'
import { byCreatedAt } from './byCreatedAt'
import { type CanvasItemAttributes, CanvasItemModel } from './CanvasItemModel'
import { ChainableCollection } from './ChainableCollection'

type Item = CanvasItemModel<CanvasItemAttributes>

type Families<M> = { version: number; byParentId: Map<string, M[]> }

/**
 * The items of all mind maps, or of all whiteboards, oldest first. Every filter and order answers
 * with a detached collection.
 */
export abstract class CanvasItemCollection<M extends Item> extends ChainableCollection<M> {
  static override readonly comparator = byCreatedAt

  /** Layouts and canvases ask for the children of every single item. */
  private families: Families<M> | null = null

  getModelById(id: string | null): M | undefined {
    return this.get(id)
  }

  // Tree

  getParentIds(item: M): string[] {
    return getParentIds(this, item)
  }

  getChildren(parentId: string): readonly M[] {
    const version = CanvasItemModel.treeVersion
    if (this.families?.version !== version) {
      this.families = { version, byParentId: this.groupBy((each) => each.getParentId() ?? '') }
    }
    return this.families.byParentId.get(parentId) ?? []
  }

  /** With null, what hangs on nothing, in any mind map or whiteboard. */
  filterByParentId(parentId: string | null): this {
    if (parentId) return this.derive(this.getChildren(parentId))
    return this.filterByKeyValue('parentId', parentId)
  }

  filterChildModelsById(parentId: string | null): this {
    return this.filterByParentId(parentId)
  }

  filterChildModelsByIdAndType(parentId: string | null, type: M['attributes']['type']): this {
    return this.filterByParentId(parentId).filterByType(type)
  }

  // Attributes

  filterByKeyValue<Key extends keyof M['attributes']>(key: Key, value: M['attributes'][Key]): this {
    return this.keep((item) => (item.attributes as M['attributes'])[key] === value)
  }

  filterByType(type: M['attributes']['type']): this {
    return this.keep((item) => item.get('type') === type)
  }

  filterByNotType(type: M['attributes']['type']): this {
    return this.keep((item) => item.get('type') !== type)
  }

  filterByTypes(types: readonly M['attributes']['type'][]): this {
    return this.keep((item) => types.includes(item.get('type')))
  }
}
