import type { EntityRecord, EntityRecords } from '../service/entities/records'
import { getRouteKey } from '../src/app/routes/entityRoutes'
import { appRoutes, type RouteDefinition } from '../src/app/routes/routes'
import type { Records } from './Records'

export interface Link {
  path: string
  /** The screen that it leads to. */
  screen: string
}

type Parameters = Record<string, string>

/** Which parameters of an address a record fills in. */
const PARAMETERS: [keyof EntityRecords, (record: EntityRecord) => Parameters][] = [
  ['TASK', ({ _id }) => ({ taskId: _id })],
  ['PROJECT', ({ _id }) => ({ projectId: _id })],
  ['PAPER', ({ _id }) => ({ paperId: _id })],
  ['PAPER_ITEM', ({ _id }) => ({ paperItemId: _id })],
  ['PROJECT_BOARD', ({ _id }) => ({ itemId: _id, whiteboardId: _id })],
  ['PROJECT_BOARD_ITEM', readItem],
  ['DISCUSSION', ({ _id }) => ({ discussionId: _id })],
  ['USER', ({ _id }) => ({ userId: _id })],
]

function readItem({ _id, projectBoardId }: EntityRecord): Parameters {
  const board = String(projectBoardId)
  return { itemId: _id, id: board, boardId: board }
}

/** Documents and chats all differ. Of other records, and of the pages beside a document, so many are enough. */
const SAMPLE = 5
const DIFFERENT: (keyof EntityRecords)[] = ['PROJECT', 'PAPER', 'PROJECT_BOARD', 'DISCUSSION']

const isTemplate = ({ type }: EntityRecord): boolean => String(type).includes('TEMPLATE')

/** Templates come last: users may do little with them. The inbox is a task board without a screen. */
const sortRecords = (all: EntityRecord[]): EntityRecord[] =>
  all
    .filter(({ type }) => type !== 'INBOX')
    .toSorted((one, other) => Number(isTemplate(one)) - Number(isTemplate(other)))

/** An address for each screen that has one, with each record that it may be about. */
export const findLinks = (records: Records): Link[] =>
  (appRoutes as readonly RouteDefinition[]).flatMap((route) => findLinksTo(route, records))

function findLinksTo({ name, path = '', ids = [] }: RouteDefinition, records: Records): Link[] {
  const plain = path.replace(/\/:\w+\?/g, '')
  if (!plain) return []
  const optional = ids.filter((id) => path.includes(`:${id}?`)).map((id) => `${plain}/:${id}`)
  return [plain, ...optional].flatMap((address) =>
    fillIn(address, records).map((parameters) => ({
      path: address.replace(/:(\w+)/g, (_, key) => parameters[key] ?? ''),
      screen: getRouteKey(name, parameters),
    })),
  )
}

function fillIn(address: string, records: Records): Parameters[] {
  const names = [...address.matchAll(/:(\w+)/g)].map(([, name = '']) => name)
  if (names.length === 0) return [{}]
  for (const [type, read] of PARAMETERS) {
    const filled = sortRecords(records.all(type)).map(read)
    if (names.every((name) => filled[0]?.[name])) {
      const isWhole = DIFFERENT.includes(type) && address.endsWith(`:${names.at(-1)}`)
      return isWhole ? filled : filled.slice(0, SAMPLE)
    }
  }
  throw new Error(`No record fills in ${address}: phones/links.ts must name its parameters`)
}
