import { escapeMarkup } from '../../src/i18n/escapeMarkup'
import { getReaders } from '../access/readers'
import { getChatId } from '../entities/ids'
import type { ChatRecord, ChatState, UserRecord } from '../entities/records'
import { type Demo, demoId, userId } from './Demo'
import { chatIdOf } from './documents'
import type { PersonKey } from './team'

/** Who wrote what, how many hours ago; oldest first. */
type Line = [writer: PersonKey, text: string, hours: number]

interface ChatRow {
  members: PersonKey[]
  /** Group chats may have a name. */
  name?: string
  lines: Line[]
}

const chats: ChatRow[] = [
  {
    members: ['ellen', 'priya'],
    lines: [
      ['priya', 'Did you see the shop on Harbour Street? The one with the green door.', 260],
      ['ellen', 'We are NOT painting it green.', 259.8],
      ['priya', 'We’ll see :)', 259.7],
      ['ellen', 'I have the keys. Meet me there at nine?', 27],
      ['priya', 'I’ll bring coffee.', 26.8],
      ['priya', 'The floor people called. They can start a week earlier!', 0.7],
      ['priya', 'Shall I say yes?', 0.6],
    ],
  },
  {
    members: ['ellen', 'tomas'],
    lines: [
      ['tomas', 'The sideboard doors hang straight now. Come and look.', 49],
      ['ellen', 'Beautiful! What was it?', 48],
      ['tomas', 'The hinge. It’s always the hinge.', 47.9],
    ],
  },
  {
    members: ['ellen'],
    lines: [['ellen', 'Alarm code of the new shop: ask Priya, don’t write it down here', 100]],
  },
  {
    members: ['priya', 'ellen', 'jonas', 'grace'],
    name: 'Opening party',
    lines: [
      ['priya', 'So, who can play an instrument?', 75],
      ['grace', 'My brother has a band. They are loud.', 74],
      ['jonas', 'How loud?', 73.9],
      ['grace', 'The neighbours would have to be invited.', 73.8],
      ['ellen', 'Then we invite the neighbours!', 50],
      ['jonas', 'I’ll ask about the street. We may need a permit.', 2],
    ],
  },
  {
    members: ['aiko', 'ellen', 'tomas', 'grace'],
    lines: [
      ['aiko', 'Lunch outside today?', 5],
      ['tomas', 'Yes!', 4.9],
    ],
  },
]

const documentChats: Record<string, Line[]> = {
  autumn: [
    ['ellen', 'The oak is ordered as soon as the sawmill answers.', 52],
    ['tomas', 'I need the boards by the end of next week at the latest.', 51],
    ['aiko', 'New drawings of the chair are in the task.', 29],
    ['priya', 'Lucia asked whether the boathouse has electricity. Does it?', 1.5],
  ],
  shop: [['jonas', 'The electrician comes on Thursday. Someone has to let him in.', 20]],
  year: [['grace', 'I’ve added the Christmas market to the map.', 45]],
  window: [['aiko', 'What about one single chair and nothing else?', 8]],
}

export function addChats(demo: Demo): void {
  for (const { members, name = null, lines } of chats) {
    const isGroup = members.length > 2
    const ids = members.map(userId)
    const chat = demo.add('DISCUSSION', {
      _id: isGroup ? demoId(`group ${members.join(' ')}`) : getChatId(ids),
      createdAt: demo.ago(0, (lines[0]?.[2] ?? 0) + 1),
      createdBy: ids[0],
      type: isGroup ? 'MULTI_USER' : 'ONE_TO_ONE',
      name,
      avatarUrl: null,
      avatarPalette: isGroup ? `PALETTE_${10 + members.length}` : null,
      members: ids.map((id) => ({ userId: id, addedBy: ids[0], addedAt: demo.ago(20) })),
    })
    addLines(demo, chat._id, lines)
  }
  for (const [key, lines] of Object.entries(documentChats)) addLines(demo, chatIdOf(key), lines)
  for (const chat of demo.context.store.all('DISCUSSION')) openForMembers(demo, chat)
}

function addLines(demo: Demo, discussionId: string, lines: Line[]): void {
  const { store } = demo.context
  lines.forEach(([writer, text, hours], at) => {
    demo.add('DISCUSSION_MESSAGE', {
      _id: demoId(`message ${discussionId} ${at}`),
      createdAt: demo.ago(0, hours),
      createdBy: userId(writer),
      type: 'USER',
      discussionId,
      text: escapeMarkup(text),
      cleanText: text,
      data: { attachmentIds: [] },
    })
  })
  const chat = store.get('DISCUSSION', discussionId) as ChatRecord
  const last = demo.ago(0, lines.at(-1)?.[2])
  store.put('DISCUSSION', { ...chat, lastDiscussionMessageCreatedAt: last })
}

/** The demo user still has to read what came within the last hours; the others are up to date. */
function openForMembers(demo: Demo, chat: ChatRecord): void {
  const { store } = demo.context
  const last = chat.lastDiscussionMessageCreatedAt
  for (const id of getReaders(store, 'DISCUSSION', chat)) {
    const user = store.get('USER', id) as UserRecord
    const seen = [last, demo.ago(0, id === userId('ellen') ? 4 : 0)].sort()[0] ?? undefined
    const state: ChatState = last
      ? { lastSeenDiscussionMessageCreatedAt: seen, lastInteractedAt: last }
      : {}
    store.put('USER', { ...user, discussions: { ...user.discussions, [chat._id]: state } })
  }
}
