/*
 * Prepares the pickers' store for feed examples: it counts as signed in, applies updates locally
 * and holds three entries with few, many and locked reactions. The store is changed in place, so
 * the changes hold for all modules that import it.
 */
import { applyPatches } from '../../../src/entities/patchEngine'
import type { ReactionRecord } from '../../../src/models/attributeTypes'
import { showToast } from '../../../src/platform/toasts'
import { store } from '../pickers/store'

Object.assign(store, { service: { isAuthenticated: () => true } })

/** Applies a change as the app does, and tells what would be sent. */
store.updateEntity = ({ entity, patches }) => {
  applyPatches(entity, patches)
  showToast(patches.map(({ op, path }) => `${op} ${path}`).join(), 'short')
  return undefined
}

/**
 * Gives one record per person, so `react('🎉', 'ann')` yields a single one.
 */
const react = (emoji: string, ...people: string[]): ReactionRecord[] =>
  people.map((addedBy) => ({ addedBy, emoji, addedAt: '2026-05-01T10:00:00.000Z' }))

const PEOPLE = ['ann', 'bob', 'cy', 'dee', 'eve', 'flo', 'gus', 'hal', 'ida', 'jo', 'kim', 'lou']

function entry(_id: string, ...reactions: ReactionRecord[][]) {
  const entries = store.getCollection('TASK_FEED_ITEM')
  const item = entries.build({ _id, reactions: reactions.flat() })
  entries.add(item)
  return item
}

/**
 * For `many`, the emoji at position `index` drops that many people from the front: the first has
 * all twelve, the last only `lou`. Spreading the string splits it by code point, which keeps each
 * of these emoji whole.
 */
export const feed = {
  few: entry('few', react('👍', 'ann', 'me', 'bob'), react('🎉', 'ann')),
  many: entry(
    'many',
    ...[...'😀😍🤔🚀🔥👏💯🙌🌻🍰🎈🐙'].map((emoji, index) => react(emoji, ...PEOPLE.slice(index))),
  ),
  closed: entry('closed', react('❤️', 'ann', 'bob')),
}

export { store }
