import { id, listOf, oneOf, optional, type RecordOf, record } from '../../basics/kinds'
import { commonFields } from '../../entities/commonFields'
import { enumeration } from '../enumeration'

export const JobStatuses = enumeration('NOT_STARTED', 'IN_PROGRESS', 'COMPLETED')

export const jobFields = {
  ...commonFields,
  status: optional(oneOf(JobStatuses)),
  /** Of an import: its units, each with the mind maps made from it. */
  items: optional(
    listOf(
      record({
        _id: optional(id),
        result: optional(record({ paperIds: optional(listOf(id)) })),
      }),
    ),
  ),
}

export type JobAttributes = RecordOf<typeof jobFields>
