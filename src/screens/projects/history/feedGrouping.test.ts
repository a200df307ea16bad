import { groupFeedItems, UNSEEN_MARKER } from './feedGrouping'

/** "9A 8A 7": entries 9 and 8 of task A, then 7 of the board itself. */
const read = (text: string) =>
  text.split(' ').map((entry) => ({ id: entry.charAt(0), taskId: entry.charAt(1) || null }))

test.each<[string, string, string | null, string, string | null]>([
  ['a run of one task is one block', '9X 8X 7Y 6 5X', null, '98 7 6 5', null],
  ['what was seen before is parted off', '9A 8A 7A 6A 5 4B', '7', '98 | 76 5 4', '9'],
  ['nothing is new', '9A 8A 7', '9', '98 7', null],
  ['more is new than the page holds', '9A 8B 7B', '2', '9 87', '8'],
  ['only older entries are shown', '5A 4A', '9', '54', null],
])('%s', (_, page, lastSeenId, blocks, lastNewId) => {
  const grouped = groupFeedItems(read(page), lastSeenId)
  const text = grouped.blocks.map((block) => (block === UNSEEN_MARKER ? '|' : block.join('')))
  expect([text.join(' '), grouped.lastNewId]).toEqual([blocks, lastNewId])
})
