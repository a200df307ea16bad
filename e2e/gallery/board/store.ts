/*
 * Fills a store with 500 tasks for each of seven columns before anything is drawn; the examples
 * pick theirs by getTaskId. What a task has depends only on its column and index, so boards look
 * the same each time. Changes stay in memory.
 */
import { applyPatches } from '../../../src/entities/patchEngine'
import { createStore } from '../page/createStore'

const NAMES = [
  'Order new fabric',
  'Choose the colours for the autumn collection and send them to the printers',
  'Call the landlord',
  'Write the invitations',
  'Mend the boiler',
  'Sort the buttons',
  'Draw the window and ask Ann what she thinks of the lights above the door',
]

/** So many cards stand in the longest column. */
const MOST = 500

/**
 * Starts over at the end: with seven names, index 7 gives the first again.
 */
const pick = <Entry>(entries: readonly Entry[], index: number) => entries[index % entries.length]

const list = (length: number) => Array.from({ length }, (_, index) => ({ _id: String(index) }))

/** Cards of all heights. */
function makeTask(column: string, index: number) {
  // The remainders mix the extras. Index 0 has a tag, two attachments and an assigned user, index
  // 1 has none of these, and index 5 has attachments and a zone. Columns missing from GROUPS give
  // tasks without a category.
  return {
    name: `${column} ${index + 1}: ${pick(NAMES, index)}`,
    projectId: 'board',
    groupId: GROUPS[column as keyof typeof GROUPS] ? column : null,
    tags: index % 3 === 0 ? ['shop'] : [],
    attachments: list(index % 5 === 0 ? 2 : 0),
    assigned: index % 4 === 0 ? [{ userId: 'ann', byUserId: 'me' }] : [],
    zones: index % 11 === 5 ? { me: { zone: 'NEXT', listPosition: index } } : {},
  }
}

/**
 * The keys are the ids that tasks and parents refer to. Lights is in Windows, which is in Shop.
 */
const GROUPS = {
  Sketches: { name: 'Sketches', style: 'STYLE_10' },
  Shop: { name: 'Shop', style: 'STYLE_5' },
  Windows: { name: 'Windows', style: 'STYLE_5', parentId: 'Shop' },
  Lights: { name: 'Lights', style: 'STYLE_5', parentId: 'Windows' },
  Cellar: { name: 'Everything that still stands in the cellar', style: 'STYLE_3' },
}

export const COLUMNS = ['Sketches', 'Shop', 'Windows', 'Lights', 'Cellar', 'None', 'More']

/**
 * Indexes count from 0 and ids from 1: ('Shop', 0) gives 'Shop 1'.
 */
export const getTaskId = (column: string, index: number) => `${column} ${index + 1}`

export const store = createStore({
  USER: { me: { fullname: 'Mia Berg' }, ann: { fullname: 'Ann Lee' } },
  PROJECT: {
    board: {
      name: 'New Shop on Harbour Street',
      permissions: { 'project/task': { value: 'YES' } },
    },
  },
  GROUP: GROUPS,
  TASK: Object.fromEntries(
    COLUMNS.flatMap((column) =>
      Array.from({ length: MOST }, (_, index) => [
        getTaskId(column, index),
        makeTask(column, index),
      ]),
    ),
  ),
})

Object.assign(store, { service: { isAuthenticated: () => true } })
// Applies a change to the entity at once and sends nothing.
store.updateEntity = ({ entity, patches }) => {
  applyPatches(entity, patches)
  return undefined
}
