/*
 * Selects whiteboard items by parent, kind and whiteboard. The filters are built from a few tests
 * on single items, and the longer-named ones chain those: first the whiteboard, then the roots
 * where asked for, then the kind. Since each step returns a collection of this same class, callers
 * can go on chaining in the same way.
 */
import { getParentIds } from './ancestry'
import { byCreatedAt } from './byCreatedAt'
import { ChainableCollection } from './ChainableCollection'
import { ProjectBoardItemModel } from './ProjectBoardItemModel'
import type { ProjectBoardItemAttributes, ProjectBoardItemType } from './whiteboardItemAttributes'

/**
 * The items of all whiteboards, oldest first: of two that overlap the newer lies on top. Every
 * filter and order answers with a detached collection.
 */
export class ProjectBoardItemCollection extends ChainableCollection<ProjectBoardItemModel> {
  static override readonly model = ProjectBoardItemModel

  static override readonly comparator = byCreatedAt

  getModelById(id: string | null): ProjectBoardItemModel | undefined {
    return this.get(id)
  }

  /** In a section, list or collection. */
  orderByListPosition(): ProjectBoardItemCollection {
    // A missing position counts as 0, so items at 2, null and 1 are ranked null, 1, 2.
    return this.derive(this.sortBy((item) => item.get('listPosition') ?? 0))
  }

  // Tree

  getParentIds(item: ProjectBoardItemModel): string[] {
    // Inside the method the bare name means the imported function, so this is no recursion. For an
    // item in a list that lies in a section it gives the section's id, then the list's. The climb
    // ends at a parent that this collection doesn't hold, so a filtered collection can give a
    // shorter path than the full one.
    return getParentIds(this, item)
  }

  /** With null, what lies directly on the canvas of any whiteboard. */
  filterByParentId(parentId: string | null): ProjectBoardItemCollection {
    return this.filterByKeyValue('parentId', parentId)
  }

  filterChildModelsById(parentId: string | null): ProjectBoardItemCollection {
    return this.filterByParentId(parentId)
  }

  filterChildModelsByIdAndType(
    parentId: string | null,
    type: ProjectBoardItemType,
  ): ProjectBoardItemCollection {
    return this.filterByParentId(parentId).filterByType(type)
  }

  filterOutOrphans(): ProjectBoardItemCollection {
    // Looks at the item's own link and not at whether the parent is held here.
    return this.keep((item) => item.has('parentId'))
  }

  // Attributes

  filterByKeyValue<Key extends keyof ProjectBoardItemAttributes>(
    key: Key,
    value: ProjectBoardItemAttributes[Key],
  ): ProjectBoardItemCollection {
    // Compares with ===, which suits ids, kinds and flags. For an object or array attribute such
    // as `position`, an equal but separate value doesn't match.
    return this.keep((item) => item.get(key) === value)
  }

  filterByType(type: ProjectBoardItemType): ProjectBoardItemCollection {
    return this.filterByKeyValue('type', type)
  }

  filterByTypes(types: readonly ProjectBoardItemType[]): ProjectBoardItemCollection {
    // An empty list of kinds keeps nothing.
    return this.keep((item) => types.includes(item.getType()))
  }

  filterByNotType(type: ProjectBoardItemType): ProjectBoardItemCollection {
    return this.keep((item) => item.getType() !== type)
  }

  excludeProjectBoardItem(id: string): ProjectBoardItemCollection {
    return this.keep((item) => item.id !== id)
  }

  // Items of one whiteboard

  filterByProjectBoardId(projectBoardId: string): ProjectBoardItemCollection {
    return this.filterByKeyValue('projectBoardId', projectBoardId)
  }

  filterByProjectBoardIdAndType(
    projectBoardId: string,
    type: ProjectBoardItemType,
  ): ProjectBoardItemCollection {
    return this.filterByProjectBoardId(projectBoardId).filterByType(type)
  }

  filterByProjectBoardIdAndTypes(
    projectBoardId: string,
    types: readonly ProjectBoardItemType[],
  ): ProjectBoardItemCollection {
    return this.filterByProjectBoardId(projectBoardId).filterByTypes(types)
  }

  filterByProjectBoardIdAndNotType(
    projectBoardId: string,
    type: ProjectBoardItemType,
  ): ProjectBoardItemCollection {
    return this.filterByProjectBoardId(projectBoardId).filterByNotType(type)
  }

  filterOutOrphansForProjectBoardId(projectBoardId: string): ProjectBoardItemCollection {
    return this.filterByProjectBoardId(projectBoardId).filterOutOrphans()
  }

  /** What lies directly on the canvas. */
  filterRootsByProjectBoardId(projectBoardId: string): ProjectBoardItemCollection {
    // The whiteboard must be narrowed down as well, because a null parent alone matches the roots
    // of all whiteboards.
    return this.filterByProjectBoardId(projectBoardId).filterByParentId(null)
  }

  filterRootsByProjectBoardIdAndType(
    projectBoardId: string,
    type: ProjectBoardItemType,
  ): ProjectBoardItemCollection {
    return this.filterRootsByProjectBoardId(projectBoardId).filterByType(type)
  }

  filterRootsByProjectBoardIdAndTypes(
    projectBoardId: string,
    types: readonly ProjectBoardItemType[],
  ): ProjectBoardItemCollection {
    return this.filterRootsByProjectBoardId(projectBoardId).filterByTypes(types)
  }

  filterRootsByProjectBoardIdAndNotType(
    projectBoardId: string,
    type: ProjectBoardItemType,
  ): ProjectBoardItemCollection {
    return this.filterRootsByProjectBoardId(projectBoardId).filterByNotType(type)
  }
}
