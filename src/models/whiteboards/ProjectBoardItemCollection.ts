import { CanvasItemCollection } from '../canvas/CanvasItemCollection'
import { ProjectBoardItemModel } from './ProjectBoardItemModel'
import type { ProjectBoardItemType } from './whiteboardItemAttributes'

/** Of two items that overlap, the newer one lies on top. */
export class ProjectBoardItemCollection extends CanvasItemCollection<ProjectBoardItemModel> {
  static override readonly model = ProjectBoardItemModel

  /** In a section, list or collection. */
  orderByListPosition(): ProjectBoardItemCollection {
    return this.derive(this.sortBy((item) => item.get('listPosition') ?? 0))
  }

  excludeProjectBoardItem(id: string): ProjectBoardItemCollection {
    return this.keep((item) => item.id !== id)
  }

  // Items of one whiteboard

  filterByProjectBoardId(projectBoardId: string): ProjectBoardItemCollection {
    return this.filterByKeyValue('projectBoardId', projectBoardId)
  }

  // Promised to other programs. Nothing here calls what follows.

  filterOutOrphans(): ProjectBoardItemCollection {
    return this.keep((item) => item.has('parentId'))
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
