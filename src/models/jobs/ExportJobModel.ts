import { BaseModel } from '../../entities/BaseModel'
import type { JobAttributes } from './jobs'
import { JobStatuses } from './jobs'

/** A run of an export on the server. */
export class ExportJobModel extends BaseModel<JobAttributes> {
  static readonly Statuses = JobStatuses

  static override readonly entityType = 'EXPORT_JOB'
}
