import { getReaders, isVisitor } from '../../access/readers'
import { mayCreate } from '../../access/rights'
import type { Context } from '../../context'
import type { BranchRecord } from '../../entities/records'
import { mend } from '../../entities/shapes'
import { badRequest, denied } from '../../http/answers'
import { type Author, publish } from '../publish'
import { findReadable, readRecords, readText } from '../read'
import { getVisitorsReach, keepTogether } from './keepTogether'

type Fields = Record<string, unknown>

/** A branch at its new place, and what tells others of that. */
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
  const isGuest = isVisitor(context.store, 'PAPER', paper, author.userId)
  const reach = isGuest ? getVisitorsReach(context.store, paper._id) : null
  const places = readPlaces(context, data, paper._id, reach)
  for (const { branch } of places) context.store.put('PAPER_ITEM', branch)
  // Clients move whatever a layout names, so it names nothing of other maps.
  const layout = { paperId: paper._id, paperItems: places.map(({ record }) => record) }
  publish(context, getReaders(context.store, 'PAPER', paper), author, 'UPDATE_LAYOUT', layout)
}

/** Branches that others have deleted by now are passed over. */
const readPlaces = (
  { store }: Context,
  data: Fields,
  paperId: string,
  reach: number | null,
): Placed[] =>
  readRecords(data, 'paperItems').flatMap((record) => {
    const branch = store.get('PAPER_ITEM', readText(record, 'paperItemId'))
    if (branch?.paperId !== paperId || branch.deleted) return []
    return place(branch, record, reach)
  })

function place(branch: BranchRecord, given: Fields, reach: number | null): Placed {
  const { relative, controlPoints, coverImage } = given
  if (!relative) throw badRequest('"relative" has to be a point.')
  const picture = branch.coverImage && coverImage ? pick(coverImage, PICTURE_PLACE) : null
  const values = {
    relative,
    ...(controlPoints !== undefined && { controlPoints }),
    ...(picture && { coverImage: { ...(branch.coverImage as Fields), ...picture } }),
  }
  const names = Object.keys(values)
  const placed: BranchRecord = { ...branch, ...values }
  mend('PAPER_ITEM', placed, names)
  if (reach !== null) keepTogether(branch, placed, reach)
  const record = {
    paperItemId: branch._id,
    ...pick(placed, names),
    ...(picture && { coverImage: pick(placed.coverImage, PICTURE_PLACE) }),
  }
  return { branch: placed, record }
}

/** A layout tells where the branch's picture lies, never which one it is. */
const PICTURE_PLACE = ['position', 'rotation']

const pick = (record: unknown, names: string[]): Fields =>
  Object.fromEntries(Object.entries(record ?? {}).filter(([name]) => names.includes(name)))
