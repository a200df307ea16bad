import { canRead } from '../service/access/readers'
import type { EntityRecords } from '../service/entities/records'
import type { Store } from '../service/store/Store'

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
}
