import { EMOJI_NAMES } from '../../text/emojiNames'
import type { IconName } from '../icons/BKIcons'
import { EMOJI_WORDS } from './emojiWords'
import { TONED_EMOJI } from './tonedEmoji'

export interface EmojiEntry {
  /** The emoji itself. */
  native: string
  /** Its short name. */
  id: string
  /** What it shows, in English. */
  name: string
}

/** What the picker gives, in the user's skin tone. */
export type PickedEmoji = Pick<EmojiEntry, 'native' | 'id'>

/** The categories in the order of the set, each with its first emoji. */
export const CATEGORIES = [
  { label: 'Smileys & People', icon: 'emoji_people', first: '😀' },
  { label: 'Animals & Nature', icon: 'emoji_nature', first: '🐵' },
  { label: 'Food & Drink', icon: 'emoji_food', first: '🍇' },
  { label: 'Travel & Places', icon: 'emoji_transport', first: '🌍' },
  { label: 'Activities', icon: 'emoji_activity', first: '🎃' },
  { label: 'Objects', icon: 'emoji_objects', first: '👓' },
  { label: 'Symbols', icon: 'emoji_icons', first: '🏧' },
  { label: 'Flags', icon: 'emoji_flags', first: '🏁' },
] as const satisfies { label: string; icon: IconName; first: string }[]

interface SearchedEntry extends EmojiEntry {
  /** All it is found by, with a blank before each word. */
  names: string
  words: string
}

interface EmojiSet {
  entries: SearchedEntry[]
  byCategory: EmojiEntry[][]
  toned: Set<string>
}

let emojiSet: EmojiSet | null = null

/** Read when the picker is first opened. */
function getSet(): EmojiSet {
  emojiSet ??= readSet()
  return emojiSet
}

function readSet(): EmojiSet {
  const details = EMOJI_WORDS.trim().split('\n')
  const entries = EMOJI_NAMES.trim()
    .split('\n')
    .map((line, index) => readEntry(line, details[index] ?? ''))
  const toned = new Set(TONED_EMOJI.trim().split(/\s/))
  return { entries, byCategory: sortIntoCategories(entries), toned }
}

function readEntry(line: string, details: string): SearchedEntry {
  const [native = '', ...ids] = line.split(' ')
  const [name = '', words = ''] = details.split('|')
  const names = ` ${ids.join(' ')} ${name}`.replace(/[_-]/g, ' ')
  return { native, id: ids[0] ?? '', name, names, words }
}

const SYMBOLS = CATEGORIES.findIndex(({ label }) => label === 'Symbols')

function sortIntoCategories(entries: EmojiEntry[]): EmojiEntry[][] {
  const lists: EmojiEntry[][] = CATEGORIES.map(() => [])
  // What stands before the first category are numbers.
  let current = SYMBOLS
  for (const entry of entries) {
    const begun = CATEGORIES.findIndex(({ first }) => first === entry.native)
    if (begun >= 0) current = begun
    lists[current]?.push(entry)
  }
  return lists
}

/** One list a category. */
export const getEmojiByCategory = (): EmojiEntry[][] => getSet().byCategory

/** Those with a word for each word of the text, the ones that are named so first. */
export function searchEmoji(text: string): EmojiEntry[] {
  const wanted = text
    .toLowerCase()
    .split(/[\s:_-]+/)
    .filter(Boolean)
    .map((word) => ` ${word}`)
  const { entries } = getSet()
  const isNamed = ({ names }: SearchedEntry) => wanted.every((word) => names.includes(word))
  const isMeant = ({ names, words }: SearchedEntry) =>
    wanted.every((word) => names.includes(word) || words.includes(word))
  const found = entries.filter(isMeant)
  return [...found.filter(isNamed), ...found.filter((entry) => !isNamed(entry))]
}

const TONE = /[\u{1f3fb}-\u{1f3ff}\ufe0f]/gu

/** Knows an emoji in whatever skin tone. */
export function findEmoji(native: string): EmojiEntry | undefined {
  const base = native.replace(TONE, '')
  const entry = getSet().entries.find((each) => each.native.replace(TONE, '') === base)
  return entry && { ...entry, native }
}

/** From none to the darkest. */
export const SKIN_TONES = ['', '🏻', '🏼', '🏽', '🏾', '🏿'] as const
export type SkinTone = (typeof SKIN_TONES)[number]

/** Two people who hold hands or kiss: the second one has a tone too. */
const ENDS_WITH_PERSON = /\u200d[👨👩🧑]$/u

/** The emoji in a skin tone, where it exists in one. */
export function withSkinTone(native: string, tone: SkinTone): string {
  if (!tone || !getSet().toned.has(native)) return native
  const [first, ...rest] = native
  const others = rest[0] === '\ufe0f' ? rest.slice(1) : rest
  return [first, tone, ...others, ENDS_WITH_PERSON.test(native) ? tone : ''].join('')
}
