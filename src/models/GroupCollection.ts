import { BaseCollection } from '../entities/BaseCollection'
import { getParentIds, getTopmostParent } from './ancestry'
import { GroupModel } from './GroupModel'

export class GroupCollection extends BaseCollection<GroupModel> {
  static override readonly model = GroupModel

  filterByProjectId(projectId: string | null): GroupCollection {
    return this.keep((group) => group.get('projectId') === projectId)
  }

  /** The direct sub-categories, or with `deep` those of every level. */
  filterByParentId(parentId: string | null, deep = false): GroupCollection {
    if (!deep) return this.keep((group) => group.get('parentId') === parentId)
    return this.keep((group) => parentId !== null && this.getParentIds(group).includes(parentId))
  }

  getParentIds(group: GroupModel): string[] {
    return getParentIds(this, group)
  }

  getFirstParent(group: GroupModel): GroupModel {
    return getTopmostParent(this, group)
  }
}
