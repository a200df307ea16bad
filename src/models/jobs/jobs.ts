import { BaseCollection } from '../../entities/BaseCollection'
import type { BaseModel } from '../../entities/BaseModel'
import { type JobAttributes, JobStatuses } from './jobAttributes'

/** What the collections of import and export jobs have in common. */
export class JobCollection<M extends BaseModel<JobAttributes>> extends BaseCollection<M> {
  // Promised to other programs. Nothing here calls what follows.

  filterByStarted(): this {
    return this.keep((job) => job.get('status') !== JobStatuses.NOT_STARTED)
  }

  filterByCompleted(): this {
    return this.keep((job) => job.get('status') === JobStatuses.COMPLETED)
  }

  filterByNotCompleted(): this {
    return this.keep((job) => job.get('status') !== JobStatuses.COMPLETED)
  }
}
