import { ImportJobModel } from './ImportJobModel'
import { JobCollection } from './jobs'

export class ImportJobCollection extends JobCollection<ImportJobModel> {
  static override readonly model = ImportJobModel
}
