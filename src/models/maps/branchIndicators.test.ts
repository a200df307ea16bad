import { MapClient } from '../testing/MapClient'
import type { PaperItemAttributes } from './branchAttributes'

const THUMB = '\u{1F44D}'
const addedAt = '2024-01-01T00:00:00.000Z'

const map = {
  idea: { type: 'mainidea' },
  a: { parentId: 'idea' },
  b: { parentId: 'a' },
  c: { parentId: 'b' },
} as const

const link = (entityId: string) => ({ entityId, entityType: 'TASK' as const })

test('the counters beside a branch', async () => {
  const attributes: Partial<PaperItemAttributes> = {
    tinymceNotes: ' \u200B',
    linkedEntities: [link('open'), link('done'), link('not held')],
    reactions: [
      { addedBy: 'me', emoji: `${THUMB}\u{1F3FD}`, addedAt },
      { addedBy: 'other', emoji: THUMB, addedAt },
      { addedBy: 'other', emoji: '\u2764', addedAt },
    ],
    attachments: [
      { _id: '1', type: 'UNSPLASH', filename: 'x' },
      { _id: '2', type: 'UPLOAD', filename: 'x' },
    ],
  }
  const client = await MapClient.start({ a: attributes })
  client.hold('TASK', { _id: 'open' })
  client.hold('TASK', { _id: 'done', status: 'COMPLETED' })
  expect(client.get('a').getStateOptions(client.entityManager)).toEqual({
    hasDescription: false,
    attachmentsCount: 1,
    commentsCount: 0,
    tasksCount: 2,
    completedTasksCount: 1,
    linksCount: 0,
    votes: ['self', 'other'],
    votesCount: 2,
    reactions: attributes.reactions,
    showCollapse: false,
    showExpand: false,
    collapsedCount: 0,
  })
  await client.written()
})

test('what can be folded, and how much is', async () => {
  const client = await MapClient.start(map)
  const { entityManager } = client
  const folding = (id: string, useAutoCollapsed = false) => {
    const { showCollapse, showExpand, collapsedCount } = client
      .get(id)
      .getStateOptions(entityManager, useAutoCollapsed)
    return [showCollapse, showExpand, collapsedCount]
  }
  expect([folding('idea'), folding('a')]).toEqual([
    [true, false, 0],
    [true, false, 0],
  ])
  client.get('a').setCollapsed(entityManager, true)
  client.get('c').setCollapsed(entityManager, true)
  for (const id of ['b', 'c']) client.get(id).collapsed = true
  expect([folding('idea'), folding('a'), folding('a', true), folding('c')]).toEqual([
    [false, true, 3],
    [false, true, 2],
    [true, false, 0],
    [false, false, 0],
  ])
  await client.written()
})
