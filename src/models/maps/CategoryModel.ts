import { PaperItemModel } from './PaperItemModel'
import { categoryDefaults } from './paperItemDefaults'

/** A group of branches of a mind map. */
export class CategoryModel extends PaperItemModel {
  static override readonly defaultValues = categoryDefaults
}
