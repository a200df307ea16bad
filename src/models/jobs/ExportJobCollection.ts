import { ExportJobModel } from './ExportJobModel'
import { JobCollection } from './jobs'

export class ExportJobCollection extends JobCollection<ExportJobModel> {
  static override readonly model = ExportJobModel
}
