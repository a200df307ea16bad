import {
  beginsWord,
  countCommonStart,
  MENTION_TRIGGER_CHAR,
  mayBeginName,
  narrowTriggers,
} from './readTyping'

/** Somebody who can be mentioned. */
export interface MentionCandidate {
  id: string
  fullname: string
}

/** Stands for everybody in a chat, among the candidates as well as among the replacements. */
export const EVERYBODY: MentionCandidate = { id: 'all', fullname: 'all' }

/** A person who was picked, from then on until the text is sent. */
export interface MentionReplacement {
  /** As the person was called when picked. */
  name: string
  /** Tells namesakes apart in the field. The first one has none. */
  mentionIndex?: number
  userId: string
}

/** A mention of a stored text that is being edited, while nobody touches it. */
export interface StoredMention {
  /** Where it stands in the field. */
  start: number
  end: number
  /** The element that it came from, and goes back to. */
  markup: string
  userId: string
}

export interface MentionDraft {
  /** As it stands in the field. */
  text: string
  replacements: readonly MentionReplacement[]
  stored?: readonly StoredMention[]
}

export interface PickOptions {
  /** In chats, a blank follows a picked name even where there is one already. */
  alwaysAddsBlank?: boolean
}

/** What stands in the field for somebody: "@Ann Lee", or "@Ann Lee[1]" for her namesake. */
export const getTypedForm = ({ name, mentionIndex }: Omit<MentionReplacement, 'userId'>): string =>
  `${MENTION_TRIGGER_CHAR}${name}${mentionIndex ? `[${mentionIndex}]` : ''}`

/** Equal for texts that differ only in case, in how their accents are stored, or in the width of "@". */
export const foldText = (text: string): string =>
  narrowTriggers(text).normalize('NFC').toLowerCase()

/** The draft after typing. Stored mentions in front of what was typed stay, those behind it move along. */
export function changeText(draft: MentionDraft, text: string, typedEnd: number): MentionDraft {
  const { text: previous, stored } = draft
  if (!stored?.length) return { ...draft, text }
  const grown = text.length - previous.length
  const tail = typedEnd - grown
  const head = Math.min(countCommonStart(text, previous), typedEnd, tail)
  const untouched = stored.flatMap((mention) => {
    if (mention.end <= head) return mention
    if (mention.start < tail) return []
    return { ...mention, start: mention.start + grown, end: mention.end + grown }
  })
  return { ...draft, text, stored: untouched }
}

/**
 * Puts a picked person in the place of the name that was being typed, which ended at `place`. Blanks
 * around it make sure that sending finds it again.
 */
export function pickMention(
  draft: MentionDraft,
  place: number,
  { id: userId, fullname: name }: MentionCandidate,
  { alwaysAddsBlank = false }: PickOptions = {},
): MentionDraft {
  const { text, replacements } = draft
  const [start, end] = findTypedName(narrowTriggers(text.slice(0, place)))
  const head = text.slice(0, start)
  const tail = text.slice(end)
  const replacement = toReplacement(replacements, name, userId)
  const before = beginsWord(head) ? '' : ' '
  const behind = alwaysAddsBlank || !/^\s/.test(tail) ? ' ' : ''
  const toCursor = head + before + getTypedForm(replacement) + behind
  return {
    ...changeText(draft, toCursor + tail, toCursor.length),
    replacements: [...replacements, replacement],
  }
}

/** A person with the index that tells them apart from the namesakes among the replacements. */
export function toReplacement(
  replacements: readonly MentionReplacement[],
  name: string,
  userId: string,
): MentionReplacement {
  const mentionIndex = findIndex(replacements, name, userId)
  return { name, userId, ...(mentionIndex > 0 && { mentionIndex }) }
}

/**
 * From the trigger that began the word. Line breaks don't end the search for a name, but what was
 * typed behind them isn't part of it.
 */
function findTypedName(textToPlace: string): [start: number, end: number] {
  const triggers = [...textToPlace.matchAll(/@/g)].map(({ index }) => index)
  const isStart = (index: number) => mayBeginName(textToPlace.slice(0, index))
  const start = triggers.findLast(isStart) ?? triggers.at(-1) ?? textToPlace.length
  const length = textToPlace.slice(start).search(/\s/)
  return [start, length < 0 ? textToPlace.length : start + length]
}

/** The first that gives a form which stands for nobody else yet. 0 is written without an index. */
function findIndex(
  replacements: readonly MentionReplacement[],
  name: string,
  userId: string,
): number {
  const known = replacements.find((each) => each.userId === userId && each.name === name)
  if (known) return known.mentionIndex ?? 0
  const taken = new Set(replacements.map((each) => foldText(getTypedForm(each))))
  let mentionIndex = 0
  while (taken.has(foldText(getTypedForm({ name, mentionIndex })))) mentionIndex += 1
  return mentionIndex
}
