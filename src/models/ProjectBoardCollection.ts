import { BaseCollection } from '../entities/BaseCollection'
import { ProjectBoardModel } from './ProjectBoardModel'

export class ProjectBoardCollection extends BaseCollection<
  ProjectBoardModel,
  ProjectBoardCollection
> {
  static override readonly model = ProjectBoardModel

  override filterByIds(ids: readonly string[]): ProjectBoardCollection {
    const wanted = new Set(ids)
    return this.keep((projectBoard) => wanted.has(projectBoard.id))
  }
}
