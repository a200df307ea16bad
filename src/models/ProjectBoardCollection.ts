/*
 * Holds whiteboards, adding nothing to `ChainableCollection` but the model class.
 */
import { ChainableCollection } from './ChainableCollection'
import { ProjectBoardModel } from './ProjectBoardModel'

export class ProjectBoardCollection extends ChainableCollection<ProjectBoardModel> {
  static override readonly model = ProjectBoardModel
}
