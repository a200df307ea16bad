import { BaseModel } from '../../entities/BaseModel'
import type { JobAttributes } from './jobs'
import { JobStatuses } from './jobs'

/** A run of an import on the server. */
export class ImportJobModel extends BaseModel<JobAttributes> {
  static readonly Statuses = JobStatuses

  static override readonly entityType = 'IMPORT_JOB'
}
