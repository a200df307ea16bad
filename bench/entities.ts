import type { EntityType } from '../src/entities/EntityTypes'
import { getEntityMappings } from '../src/entities/entityMappings'
import { newId } from '../src/platform/random'

type Attributes = Record<string, unknown>

/** How the entities of a busy account are spread over the types. */
const SHARES: [type: EntityType, share: number][] = [
  ['TASK', 0.4],
  ['PAPER_ITEM', 0.2],
  ['TASK_FEED_ITEM', 0.1],
  ['DISCUSSION_MESSAGE', 0.1],
  ['NOTIFICATION', 0.05],
  ['GROUP', 0.04],
  ['DATE_REMINDER', 0.04],
  ['PROJECT_BOARD_ITEM', 0.04],
  ['USER', 0.015],
  ['PROJECT', 0.01],
  ['DISCUSSION', 0.005],
]

const BOARDS = 40
const NOTES = '<p>Ask the supplier for the new price list and compare it with the last one.</p>'

const boardIds = Array.from({ length: BOARDS }, newId)
const userIds = Array.from({ length: 30 }, newId)

const at = (index: number) => new Date(1_750_000_000_000 + index * 60_000).toISOString()
const pick = (list: string[], index: number) => list[index % list.length]

/** What each type has beside its defaults. */
const content: Partial<Record<EntityType, (index: number) => Attributes>> = {
  TASK: (i) => ({
    name: `Order the parts for series ${i}`,
    projectId: pick(boardIds, i),
    createdBy: pick(userIds, i),
    listPosition: i * 1024,
    dueAt: { date: at(i), hasTime: i % 2 === 0 },
    assigned: [{ userId: pick(userIds, i), byUserId: pick(userIds, i + 1), addedAt: at(i) }],
    followers: [{ userId: pick(userIds, i) }, { userId: pick(userIds, i + 1) }],
    tags: ['workshop', 'spring'],
    tinymceNotes: i % 3 === 0 ? NOTES : '',
  }),
  PAPER_ITEM: (i) => ({
    type: 'node',
    text: `Idea ${i}`,
    paperId: pick(boardIds, i),
    relative: { x: i % 400, y: i % 90 },
  }),
  TASK_FEED_ITEM: (i) => ({
    type: 'TASK_CREATED',
    projectId: pick(boardIds, i),
    text: 'Somebody has created this task',
    user: {
      _id: pick(userIds, i),
      fullname: 'Ann Miller',
      avatarUrl: null,
      avatarPalette: 'PALETTE_1',
    },
    data: { i18nCompatible: true },
  }),
  DISCUSSION_MESSAGE: (i) => ({ text: `See you at the fair on day ${i}`, type: 'USER' }),
  PROJECT_BOARD_ITEM: (i) => ({
    type: 'note',
    text: `Note ${i}`,
    projectBoardId: pick(boardIds, i),
  }),
  GROUP: (i) => ({ name: `Column ${i}`, projectId: pick(boardIds, i), parentId: null }),
  USER: (i) => ({ fullname: `Person ${i}`, email: `person-${i}@tovra.test` }),
}

/** A payload as the server sends it, with that many entities of all types. */
export function createPayload(count: number): Record<string, Attributes[]> {
  const keys = new Map(getEntityMappings().map(({ type, plural }) => [type, plural]))
  return Object.fromEntries(
    SHARES.map(([type, share]) => [
      keys.get(type),
      Array.from({ length: Math.round(count * share) }, (_, index) => ({
        _id: newId(),
        version: 1,
        createdAt: at(index),
        ...content[type]?.(index),
      })),
    ]),
  )
}
