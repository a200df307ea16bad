import { PaperItemModel } from './PaperItemModel'
import { ideaDefaults } from './paperItemDefaults'

/** The central idea of a mind map. */
export class IdeaModel extends PaperItemModel {
  static override readonly defaultValues = ideaDefaults
}
