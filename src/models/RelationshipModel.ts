import { PaperItemModel } from './PaperItemModel'
import { relationshipDefaults } from './paperItemDefaults'

/** A line that joins two items of a mind map. */
export class RelationshipModel extends PaperItemModel {
  static override readonly defaultValues = relationshipDefaults
}
