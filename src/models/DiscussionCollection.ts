import { BaseCollection } from '../entities/BaseCollection'
import { DiscussionModel } from './DiscussionModel'

export class DiscussionCollection extends BaseCollection<DiscussionModel> {
  static override readonly model = DiscussionModel

  getByProjectBoardId(id: string): DiscussionModel | undefined {
    return this.getByParent('PROJECT_BOARD', id)
  }

  getByProjectId(id: string): DiscussionModel | undefined {
    return this.getByParent('PROJECT', id)
  }

  getByPaperId(id: string): DiscussionModel | undefined {
    return this.getByParent('PAPER', id)
  }

  private getByParent(type: string, parentId: string): DiscussionModel | undefined {
    return this.find(
      (discussion) => discussion.get('parentId') === parentId && discussion.get('type') === type,
    )
  }
}
