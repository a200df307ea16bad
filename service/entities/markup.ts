import { entityXml } from '../../src/i18n/entityXml'
import { escapeMarkup } from '../../src/i18n/escapeMarkup'
import type { UserDate } from '../../src/models/attributeTypes'
import { getPublicName } from '../access/guests'
import type { Store } from '../store/Store'

/** Names a person inside entity markup. */
export function userXml(store: Store, id: string | null | undefined): string {
  const user = store.get('USER', id)
  return entityXml({ text: user && getPublicName(store, user), type: 'USER', id })
}

export const taskXml = ({ _id, name }: { _id: string; name: string }): string =>
  entityXml({ text: name, type: 'TASK', id: _id })

/** Readers see it in their own language and time zone. */
export const dateXml = (date: UserDate | null | undefined): string =>
  date
    ? `<userdate date="${escapeMarkup(date.date)}" hastime="${date.hasTime === true}"></userdate>`
    : ''
