import { BaseModel } from '../../entities/BaseModel'
import type { JobAttributes } from './jobAttributes'
import { JobStatuses, jobFields } from './jobAttributes'

/** A run of an export on the server. */
export class ExportJobModel extends BaseModel<JobAttributes> {
  static readonly Statuses = JobStatuses

  static override readonly entityType = 'EXPORT_JOB'

  static override readonly fields = jobFields
}
