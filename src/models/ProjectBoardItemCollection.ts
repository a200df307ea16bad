import { getParentIds } from './ancestry'
import { byCreatedAt } from './byCreatedAt'
import { ChainableCollection } from './ChainableCollection'
import { ProjectBoardItemModel } from './ProjectBoardItemModel'

/** The items of all whiteboards, oldest first: of two that overlap the newer lies on top. */
export class ProjectBoardItemCollection extends ChainableCollection<ProjectBoardItemModel> {
  static override readonly model = ProjectBoardItemModel

  static override readonly comparator = byCreatedAt

  getParentIds(item: ProjectBoardItemModel): string[] {
    return getParentIds(this, item)
  }

  filterByProjectBoardId(projectBoardId: string): ProjectBoardItemCollection {
    return this.keep((item) => item.get('projectBoardId') === projectBoardId)
  }

  filterByParentId(parentId: string | null): ProjectBoardItemCollection {
    return this.keep((item) => item.get('parentId') === parentId)
  }
}
