import { BaseCollection } from '../entities/BaseCollection'
import { PaperModel } from './PaperModel'

export class PaperCollection extends BaseCollection<PaperModel, PaperCollection> {
  static override readonly model = PaperModel

  override filterByIds(ids: readonly string[]): PaperCollection {
    const wanted = new Set(ids)
    return this.keep((paper) => wanted.has(paper.id))
  }
}
