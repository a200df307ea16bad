import { entityXml } from '../../src/i18n/entityXml'
import { escapeMarkup } from '../../src/i18n/escapeMarkup'
import type { UserDate } from '../../src/models/attributeTypes'
import type { Store } from '../store/Store'

/** Names a person inside entity markup. */
export const userXml = (store: Store, id: string | null | undefined): string =>
  entityXml({ text: store.get('USER', id)?.fullname, type: 'USER', id })

export const taskXml = ({ _id, name }: { _id: string; name: string }): string =>
  entityXml({ text: name, type: 'TASK', id: _id })

/** Readers see it in their own language and time zone. */
export const dateXml = (date: UserDate | null | undefined): string =>
  date
    ? `<userdate date="${escapeMarkup(date.date)}" hastime="${date.hasTime === true}"></userdate>`
    : ''
