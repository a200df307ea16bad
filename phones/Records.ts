import { canRead } from '../service/access/readers'
import type { EntityRecord, EntityRecords } from '../service/entities/records'
import type { Store } from '../service/store/Store'

const NAMED = ['TASK', 'PROJECT', 'GROUP', 'PAPER', 'PAPER_ITEM', 'PROJECT_BOARD', 'USER'] as const

/** What the service holds that one user may see. */
export class Records {
  constructor(
    private readonly store: Store,
    private readonly userId: string,
  ) {}

  all<T extends keyof EntityRecords>(type: T): EntityRecords[T][] {
    return (this.store.all(type) as EntityRecords[T][]).filter(
      (record) => !record.deleted && canRead(this.store, type, record, this.userId),
    )
  }

  /** The names of all records, also of those that only others see, with their type. The longest come first. */
  findNames(): [name: string, type: string][] {
    const find = (type: (typeof NAMED)[number]) =>
      (this.store.all(type) as EntityRecord[])
        .flatMap(({ name, text, fullname, email }) => [name, text, fullname, email])
        .filter((name): name is string => typeof name === 'string' && name.length > 2)
        .map((name): [string, string] => [name, type])
    return NAMED.flatMap(find).sort(([one], [other]) => other.length - one.length)
  }
}
