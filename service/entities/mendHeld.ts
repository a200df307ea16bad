import { getEntries, put, readOrBlank } from '../../src/basics/kinds'
import { EntityTypes } from '../../src/entities/EntityTypes'
import { entityFields } from '../../src/models/entityFields'
import type { Store } from '../store/Store'
import type { EntityRecord } from './records'
import { fillBlanks } from './shapes'

/** Earlier versions stored whatever came: one odd record would fail all that meets it, at each start. */
export function mendHeld(store: Store): void {
  store.transaction(() => {
    for (const type of Object.values(EntityTypes)) {
      const fields = getEntries(entityFields[type])
      for (const record of store.all(type) as EntityRecord[]) {
        const odd = fields.filter(([name, kind]) => {
          const value = record[name]
          const isMissing = value === undefined || (value === null && kind.isOptional)
          return !isMissing && kind.read(value, true) !== value
        })
        if (odd.length === 0) continue
        const sound: EntityRecord = { ...record }
        for (const [name, kind] of odd) put(sound, name, readOrBlank(kind, record[name], true))
        store.put(type, fillBlanks(type, sound))
      }
    }
  })
}
