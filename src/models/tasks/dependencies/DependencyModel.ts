import { BaseModel } from '../../../entities/BaseModel'
import { type DependencyAttributes, dependencyFields } from '../taskCompanions'

/** Two tasks of a board, of which one follows the other. */
export class DependencyModel extends BaseModel<DependencyAttributes> {
  static override readonly entityType = 'DEPENDENCY'

  static override readonly fields = dependencyFields
}
