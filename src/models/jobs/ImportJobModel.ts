import { BaseModel } from '../../entities/BaseModel'
import type { JobAttributes } from './jobAttributes'
import { JobStatuses, jobFields } from './jobAttributes'

/** A run of an import on the server. */
export class ImportJobModel extends BaseModel<JobAttributes> {
  static readonly Statuses = JobStatuses

  static override readonly entityType = 'IMPORT_JOB'

  static override readonly fields = jobFields
}
