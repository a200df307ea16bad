import type { Context } from '../context'
import { addBoard, type BoardRow } from '../demo/createBoard'
import type { TaskRow } from '../demo/createTask'
import { Demo } from '../demo/Demo'

const TASKS_PER_BOARD = 500
const CATEGORIES = 5

/** Half a year, with today in its middle. */
const DAYS = 183

const verbs = ['Order', 'Measure', 'Oil', 'Deliver', 'Repair', 'Photograph', 'Sand']
const things = ['the oak table', 'six chairs', 'a bookcase', 'the counter', 'two lamps']
const tags = ['wood', 'suppliers', 'photos', 'shop', 'online']

const pick = <T>(list: readonly T[], at: number): T => list[at % list.length] as T

/** So many tasks have a word that no other one has, for searches. */
const FOUND = { count: 100, word: 'windmill' }

/** Spread over the days, so that every week has its share of every board. */
function createTask(at: number): TaskRow {
  const day = ((at * 37) % DAYS) - Math.floor(DAYS / 2)
  return {
    name: `${pick(verbs, at)} ${pick(things, at)} ${at < FOUND.count ? FOUND.word : ''} ${at + 1}`,
    created: DAYS,
    assigned: at % 5 === 4 ? [] : at % 5 === 3 ? ['priya'] : ['ellen'],
    start: day - (at % 4),
    due: at % 3 === 0 ? [day, '14:30'] : day,
    tags: at % 2 === 0 ? [pick(tags, at)] : [],
    ...(at % 4 === 0 && { notes: '<p>Ask for <b>the new price list</b> first.</p>' }),
    // A few of the past are still open.
    ...(day < 0 && at % 30 !== 1 && { ...getEnd(at), completed: -day }),
  }
}

const getEnd = (at: number) => ({ status: at % 3 === 0 ? 'COMPLETED' : 'ARCHIVED' }) as const

function createBoard(board: number, tasks: TaskRow[]): BoardRow {
  const categories = Array.from({ length: CATEGORIES }, (_, at) => ({
    name: `Step ${at + 1}`,
    style: at + 1,
    tasks: tasks.filter((_task, place) => place % CATEGORIES === at),
  }))
  const name = `Orders ${board + 1}`
  return { key: name, name, members: ['ellen', 'priya'], created: DAYS, categories }
}

/**
 * Fills the demo user's account, for tests and benchmarks of what many tasks cost:
 * `startService({ …, addData: (context) => addManyTasks(context, 20_000) })` takes a second or two.
 */
export function addManyTasks(context: Context, count: number): void {
  const demo = new Demo(context, '')
  const tasks = Array.from({ length: count }, (_, at) => createTask(at))
  for (let start = 0; start < count; start += TASKS_PER_BOARD) {
    const board = start / TASKS_PER_BOARD
    addBoard(demo, createBoard(board, tasks.slice(start, start + TASKS_PER_BOARD)))
  }
}
