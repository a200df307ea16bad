import type { EntityManager } from '../../entities/EntityManager'
import type { UserModel } from '../../models/people/UserModel'

/** Something that tasks can be filtered by. */
export interface FilterEntry {
  value: string
  label: string
  user?: UserModel
}

interface FilterEntries {
  /** What is chosen and known, in its order. */
  chosen: readonly FilterEntry[]
  /** What fits the typed text. */
  suggested: readonly FilterEntry[]
}

const MAX_SUGGESTED = 10

type LabelTest = (label: string) => boolean

/** Looks up what is chosen, and what fits the typed text. */
export type FindEntries = (
  typed: string,
  value: readonly string[],
  entityManager: EntityManager,
) => FilterEntries

export const findBoards: FindEntries = (typed, value, entityManager) => {
  const boards = entityManager.getCollection('PROJECT').orderByName()
  const all = boards.map((board) => ({ value: board.id, label: board.get('name') }))
  return split(all, value, typed, contains)
}

export const findUsers: FindEntries = (typed, value, entityManager) => {
  const users = entityManager.getCollection('USER').orderByFullname()
  const all = users.map((user) => ({ value: user.id, label: user.get('fullname'), user }))
  return split(all, value, typed, matches)
}

export const findTags: FindEntries = (typed, value, { user }) => {
  const tags = new Set(user?.get('tags'))
  return split([...tags].sort().map(toEntry), value, typed, matches)
}

/** Any text can be a keyword, just as it was typed. */
export const findKeywords: FindEntries = (typed, value) => ({
  chosen: value.map(toEntry),
  suggested: typed === '' || value.includes(typed) ? [] : [toEntry(typed)],
})

const toEntry = (text: string): FilterEntry => ({ value: text, label: text })

function split(
  all: readonly FilterEntry[],
  value: readonly string[],
  typed: string,
  createTest: (typed: string) => LabelTest,
): FilterEntries {
  const values = new Set(value)
  const isWanted = createTest(typed)
  const fitting = all.filter(({ value, label }) => !values.has(value) && isWanted(label))
  return {
    chosen: all.filter((entry) => values.has(entry.value)),
    suggested: typed === '' ? [] : fitting.slice(0, MAX_SUGGESTED),
  }
}

function contains(typed: string): LabelTest {
  const wanted = typed.toLowerCase()
  return (label) => label.toLowerCase().includes(wanted)
}

/** The text is a pattern; one that isn't valid, such as "(b", is looked for as it stands. */
function matches(typed: string): LabelTest {
  try {
    const pattern = new RegExp(typed, 'i')
    return (label) => pattern.test(label)
  } catch {
    return contains(typed)
  }
}
