import { escapeMarkup } from '../../src/i18n/escapeMarkup'
import { userId } from './Demo'
import { getName, isPersonKey } from './team'

const MENTION = /@(\w+)/g

/** Text as it is stored, with "@priya" and "@all" turned into mentions. */
export const writeText = (text: string): string =>
  escapeMarkup(text).replace(MENTION, (word, key: string) => {
    if (key === 'all') return '<entity type="USER" mention="true">@all</entity>'
    if (!isPersonKey(key)) return word
    const name = escapeMarkup(getName(key))
    return `<entity type="USER" id="${userId(key)}" mention="true">@${name}</entity>`
  })

/** Who is to hear of the text. */
export function listMentioned(text: string): { userId: string }[] {
  const keys = Array.from(text.matchAll(MENTION), ([, key = '']) => key)
  return [...new Set(keys.filter(isPersonKey))].map((key) => ({ userId: userId(key) }))
}
