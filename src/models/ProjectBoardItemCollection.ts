import { BaseCollection } from '../entities/BaseCollection'
import { getParentIds } from './ancestry'
import { byCreatedAt } from './byCreatedAt'
import { ProjectBoardItemModel } from './ProjectBoardItemModel'

/** The items of all whiteboards, oldest first: of two that overlap the newer lies on top. */
export class ProjectBoardItemCollection extends BaseCollection<
  ProjectBoardItemModel,
  ProjectBoardItemCollection
> {
  static override readonly model = ProjectBoardItemModel

  static override readonly comparator = byCreatedAt

  getParentIds(item: ProjectBoardItemModel): string[] {
    return getParentIds(this, item)
  }

  override filterByIds(ids: readonly string[]): ProjectBoardItemCollection {
    const wanted = new Set(ids)
    return this.keep((item) => wanted.has(item.id))
  }

  filterByProjectBoardId(projectBoardId: string): ProjectBoardItemCollection {
    return this.keep((item) => item.get('projectBoardId') === projectBoardId)
  }

  filterByParentId(parentId: string | null): ProjectBoardItemCollection {
    return this.keep((item) => item.get('parentId') === parentId)
  }
}
