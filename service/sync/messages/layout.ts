import { getReaders } from '../../access/readers'
import { mayCreate } from '../../access/rights'
import type { Context } from '../../context'
import type { BranchRecord } from '../../entities/records'
import { badRequest, denied } from '../../http/answers'
import { type Author, publish } from '../publish'
import { findReadable, readRecords, readText } from '../read'

type Fields = Record<string, unknown>

interface Placed {
  branch: BranchRecord
  record: Fields
}

/**
 * Where somebody has put the branches of a map. Everyone hears of it in one message, the sender too, and
 * no version rises: a layout may move thousands.
 */
export function updateLayout(context: Context, data: Fields, author: Author): void {
  const paper = findReadable(context, 'PAPER', readText(data, 'paperId'), author.userId)
  // Whoever may add branches makes room for them among those of others.
  if (!mayCreate(context.store, 'PAPER_ITEM', { ...paper, paperId: paper._id }, author.userId)) {
    throw denied()
  }
  const places = readPlaces(context, data, paper._id)
  for (const { branch, record } of places) {
    const { relative, controlPoints, coverImage } = record
    context.store.put('PAPER_ITEM', {
      ...branch,
      relative,
      ...(controlPoints !== undefined && { controlPoints }),
      ...(Boolean(branch.coverImage && coverImage) && {
        coverImage: { ...(branch.coverImage as Fields), ...(coverImage as Fields) },
      }),
    })
  }
  // Clients move whatever a layout names, so it names nothing of other maps.
  const layout = { paperId: paper._id, paperItems: places.map(({ record }) => record) }
  publish(context, getReaders(context.store, 'PAPER', paper), author, 'UPDATE_LAYOUT', layout)
}

/** Branches that others have deleted by now are passed over. */
const readPlaces = ({ store }: Context, data: Fields, paperId: string): Placed[] =>
  readRecords(data, 'paperItems').flatMap((record) => {
    const branch = store.get('PAPER_ITEM', readText(record, 'paperItemId'))
    if (branch?.paperId !== paperId || branch.deleted) return []
    if (!isPoint(record.relative)) throw badRequest('"relative" has to be a point.')
    return { branch, record: readPlace(record) }
  })

const pick = (record: Fields, names: string[]): Fields =>
  Object.fromEntries(names.flatMap((name) => (name in record ? [[name, record[name]]] : [])))

/** Of the branch's picture, a layout tells where it lies, never which one it is. */
function readPlace(record: Fields): Fields {
  const picture = record.coverImage && pick(record.coverImage as Fields, ['position', 'rotation'])
  const place = pick(record, ['paperItemId', 'relative', 'controlPoints'])
  return picture ? { ...place, coverImage: picture } : place
}

const isPoint = (value: unknown) => {
  const { x, y } = (value ?? {}) as { x?: unknown; y?: unknown }
  return typeof x === 'number' && typeof y === 'number'
}
