import { Store, type StoreRecord } from '../../basics/disk/store'

/** What the app counts for each user, under "stats[", the user's id, "]" and a name. A logout spares it. */
const isCounter = ({ key }: StoreRecord): boolean => /^stats\[\S+\]\S+$/.test(key)

export type Counters = Record<string, Record<string, unknown>>

/** By user and name. */
export function readCounters(onRead: (counters: Counters) => void): void {
  Store.getRawDatabase().findAll((_, records) => {
    const groups = new Map<string, Record<string, unknown>>()
    for (const { key, value } of records) {
      const [, group, name] = /^stats\[(\S+)\]\.(\S+)$/.exec(key) ?? []
      if (group && name) groups.set(group, { ...groups.get(group), [name]: value })
    }
    onRead(Object.fromEntries(groups))
  })
}

/** Takes away the counters of one user, or of all. */
export function removeCounters(userId: string | null, onRemoved: (count: number) => void): void {
  const database = Store.getRawDatabase()
  const start = userId === null ? '' : `stats[${userId}]`
  database.findAll((_, records) => {
    const counters = records.filter((record) => isCounter(record) && record.key.startsWith(start))
    database.remove(
      counters.map(({ key }) => key),
      (_error, count) => {
        onRemoved(count)
        database.compact()
      },
    )
  })
}
