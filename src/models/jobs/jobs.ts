import { BaseCollection } from '../../entities/BaseCollection'
import type { BaseModel, CommonAttributes } from '../../entities/BaseModel'
import { enumeration } from '../enumeration'

export const JobStatuses = enumeration('NOT_STARTED', 'IN_PROGRESS', 'COMPLETED')

export type JobAttributes = CommonAttributes & {
  status?: keyof typeof JobStatuses
  /** Of an import: its units, each with the mind maps made from it. */
  items?: { _id?: string; result?: { paperIds?: string[] } }[]
}

/** What the collections of import and export jobs have in common. */
export class JobCollection<M extends BaseModel<JobAttributes>> extends BaseCollection<M> {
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
