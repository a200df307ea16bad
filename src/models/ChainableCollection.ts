import { BaseCollection } from '../entities/BaseCollection'
import type { BaseModel } from '../entities/BaseModel'

/** A collection in which `filterByIds` is a filter like all others, instead of a look-up in order. */
export abstract class ChainableCollection<M extends BaseModel> extends BaseCollection<
  M,
  BaseCollection<M, unknown>
> {
  override filterByIds(ids: readonly string[]): this {
    const wanted = new Set(ids)
    return this.keep(({ id }) => wanted.has(id))
  }
}
