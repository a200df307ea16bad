import { ChainableCollection } from './ChainableCollection'
import { PaperModel } from './PaperModel'

export class PaperCollection extends ChainableCollection<PaperModel> {
  static override readonly model = PaperModel
}
