import { escapeMarkup } from '../../i18n/escapeMarkup'
import {
  EVERYBODY,
  foldText,
  getTypedForm,
  type MentionDraft,
  type MentionReplacement,
  type StoredMention,
} from './mentionDraft'
import { beginsWord, narrowTriggers } from './readTyping'

export interface WriteOptions {
  /** The ids of all who hear of a mention of everybody. */
  everybody?: readonly string[]
  /** Whether two equal mentions with a single blank between them are both found. */
  sharesBlanks?: boolean
}

export interface WrittenMentions {
  /** Entity markup: escaped text with an element for each mention. */
  text: string
  /** Each person once. */
  notifiedUsers: { userId: string }[]
}

type Mention = Pick<StoredMention, 'start' | 'end' | 'markup'>

/**
 * What is stored and sent of a text in which people were picked. All of it is escaped, names too:
 * only the elements written here are markup.
 */
export function writeMentions(
  { text, replacements, stored = [] }: MentionDraft,
  { everybody = [], sharesBlanks = false }: WriteOptions = {},
): WrittenMentions {
  const mentions: Mention[] = [...stored]
  const notified = new Set<string>()
  const notify = (userId: string) => {
    for (const id of userId === EVERYBODY.id ? everybody : [userId]) notified.add(id)
  }
  for (const { userId } of stored) notify(userId)
  let rest = stored.reduce(hide, narrowTriggers(text))
  for (const replacement of sortByLength(replacements)) {
    const found = findMentions(rest, getTypedForm(replacement), sharesBlanks)
    for (const [start, end] of found) {
      mentions.push({ start, end, markup: toElement(replacement) })
      rest = hide(rest, { start, end })
    }
    if (found.length > 0) notify(replacement.userId)
  }
  return {
    text: toMarkup(text, mentions).trim(),
    notifiedUsers: [...notified].map((userId) => ({ userId })),
  }
}

/** Keeps what is a mention already from being found again. */
const hide = (text: string, { start, end }: Pick<Mention, 'start' | 'end'>): string =>
  text.slice(0, start) + '\0'.repeat(end - start) + text.slice(end)

/** "@Ann Lee" has to be found before "@Ann" takes a part of it. */
const sortByLength = (replacements: readonly MentionReplacement[]): MentionReplacement[] =>
  [...replacements].sort((a, b) => getTypedForm(b).length - getTypedForm(a).length)

/** The white space around a mention belongs to it, unless mentions share it. */
function findMentions(text: string, typedForm: string, sharesBlanks: boolean): [number, number][] {
  const found: [number, number][] = []
  let free = -1
  for (const { index: start } of text.matchAll(/@/g)) {
    if (start <= free || !beginsWord(text.slice(Math.max(0, start - 2), start))) continue
    const end = findEnd(text, start, typedForm)
    if (end === null) continue
    found.push([start, end])
    free = sharesBlanks ? end : end + 1
  }
  return found
}

/** Names are compared as texts, never as patterns: they hold whatever people are called. */
function findEnd(text: string, start: number, typedForm: string): number | null {
  const wanted = foldText(typedForm)
  const last = Math.min(text.length, start + typedForm.normalize('NFD').length)
  for (let end = start + 1; end <= last; end += 1) {
    const isWhole = end === text.length || /\s/.test(text.charAt(end))
    if (isWhole && foldText(text.slice(start, end)) === wanted) return end
  }
  return null
}

function toMarkup(text: string, mentions: Mention[]): string {
  let markup = ''
  let position = 0
  for (const { start, end, markup: element } of mentions.sort((a, b) => a.start - b.start)) {
    markup += escapeMarkup(text.slice(position, start)) + element
    position = end
  }
  return markup + escapeMarkup(text.slice(position))
}

/** Other clients read these attributes in this order. */
function toElement({ userId, name }: MentionReplacement): string {
  const id = userId === EVERYBODY.id ? '' : ` id="${escapeMarkup(userId)}"`
  return `<entity type="USER"${id} mention="true">@${escapeMarkup(name)}</entity>`
}
