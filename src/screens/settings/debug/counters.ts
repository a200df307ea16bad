import type { StoreRecord } from '../../../app/store'

/** The counters that the app keeps for each user: "stats[", the user, "]." and a name. */
const COUNTER = /^stats\[(\S+)\]\.(\S+)$/

export const isCounter = ({ key }: StoreRecord): boolean => COUNTER.test(key)

export type Counters = Record<string, Record<string, unknown>>

/** By user and name. */
export function groupCounters(records: readonly StoreRecord[]): Counters {
  const groups = new Map<string, Record<string, unknown>>()
  for (const { key, value } of records) {
    const [, group, name] = COUNTER.exec(key) ?? []
    if (group && name) groups.set(group, { ...groups.get(group), [name]: value })
  }
  return Object.fromEntries(groups)
}
