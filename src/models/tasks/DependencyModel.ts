import type { CommonAttributes } from '../../entities/BaseModel'
import { BaseModel } from '../../entities/BaseModel'

type DependencyAttributes = CommonAttributes & {
  predecessorTaskId?: string
  successorTaskId?: string
  projectId?: string
  createdBy?: string
}

/** Two tasks of a board, of which one follows the other. */
export class DependencyModel extends BaseModel<DependencyAttributes> {
  static override readonly entityType = 'DEPENDENCY'
}
