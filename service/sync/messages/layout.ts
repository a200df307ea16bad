import { getReaders } from '../../access/readers'
import { mayPatch } from '../../access/rights'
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
  for (const { branch, record } of readPlaces(context, data, author)) {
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
  publish(context, getReaders(context.store, 'PAPER', paper), author, 'UPDATE_LAYOUT', data)
}

/** Branches that others have deleted by now are passed over. */
function readPlaces(context: Context, data: Fields, { userId }: Author): Placed[] {
  const paper = findReadable(context, 'PAPER', readText(data, 'paperId'), userId)
  return readRecords(data, 'paperItems').flatMap((record) => {
    const branch = context.store.get('PAPER_ITEM', readText(record, 'paperItemId'))
    if (branch?.paperId !== paper._id || branch.deleted) return []
    if (!isPoint(record.relative)) throw badRequest('"relative" has to be a point.')
    const patch = { op: 'UPDATE' as const, path: '/relative', value: record.relative }
    if (!mayPatch(context.store, 'PAPER_ITEM', branch, patch, userId)) throw denied()
    return { branch, record }
  })
}

const isPoint = (value: unknown) => {
  const { x, y } = (value ?? {}) as { x?: unknown; y?: unknown }
  return typeof x === 'number' && typeof y === 'number'
}
