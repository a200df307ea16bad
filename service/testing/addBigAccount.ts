import type { Context } from '../context'
import { addBoard } from '../demo/createBoard'
import { Demo } from '../demo/Demo'
import { addLargeChat, getLargeChatName } from './addLargeChat'
import { addLargeMap, getLargeMapName } from './addLargeMap'
import { addLargeWhiteboard, getLargeWhiteboardName } from './addLargeWhiteboard'
import { addManyTasks } from './addManyTasks'

const [TASKS, SMALL_BOARDS, MAPS, MESSAGES, ITEMS] = [20_000, 260, 100, 5000, 100]
const SMALLEST_MAP = 20

const countMessages = (size: number) => Math.ceil(MESSAGES * size)

/** What can be opened in an account of any size. */
export const getBigAccountNames = (size = 1) => ({
  board: 'Orders 1',
  map: getLargeMapName(SMALLEST_MAP),
  whiteboard: getLargeWhiteboardName(ITEMS),
  chat: getLargeChatName(countMessages(size)),
})

/**
 * All that years of work leave with one user: 20,000 tasks on 300 boards, 100 mind maps, a chat with
 * 5,000 messages. Or a part of it, to compare with.
 */
export function addBigAccount(context: Context, size = 1): void {
  addManyTasks(context, TASKS * size)
  const demo = new Demo(context, '')
  for (let at = 0; at < SMALL_BOARDS * size; at += 1) {
    const name = `Customer ${at + 1}`
    const categories = ['To do', 'Done'].map((each, place) => ({ name: each, style: place + 1 }))
    addBoard(demo, { key: name, name, members: ['ellen', 'tomas'], created: 100 + at, categories })
  }
  for (let at = 0; at < MAPS * size; at += 1) addLargeMap(context, SMALLEST_MAP + at)
  addLargeWhiteboard(context, ITEMS)
  addLargeChat(context, countMessages(size))
}
