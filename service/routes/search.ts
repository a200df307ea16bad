import { getRole } from '../access/roles'
import type { Context } from '../context'
import { addTasks, findDocuments } from '../entities/content'
import { isDone } from '../entities/isDone'
import { Payload } from '../entities/Payload'
import type { BranchRecord, EntityRecord, TaskRecord } from '../entities/records'
import { ok } from '../http/answers'
import type { Call } from '../http/Call'
import { route } from '../http/router'
import { signedIn } from '../http/signedIn'
import { type Content, readNotes, search } from '../search/search'
import { indexes } from '../store/indexes'
import { findReadable } from '../sync/read'
import { findTasks, isInUse } from './findTasks'

/** Clients go on 25 or 50 hits after the start of the last page, and drop what they have already. */
const HITS_PER_PAGE = 50

function getPage<R>(hits: R[], call: Call): { page: R[]; more: boolean } {
  const start = Math.max(1, Math.floor(Number(call.query('start')) || 1)) - 1
  const end = start + HITS_PER_PAGE
  return { page: hits.slice(start, end), more: hits.length > end }
}

const newestFirst = ({ createdAt: a }: EntityRecord, { createdAt: b }: EntityRecord) =>
  Number(a < b) - Number(a > b)

const openFirst = (a: TaskRecord, b: TaskRecord) =>
  Number(isDone(a)) - Number(isDone(b)) || newestFirst(a, b)

const readTask = ({ name, tags, tinymceNotes, notes }: TaskRecord): Content => ({
  name,
  tags,
  notes: readNotes(String(tinymceNotes ?? notes ?? '')),
})

const readBranch = ({ text, tinymceNotes, description }: BranchRecord): Content => ({
  name: String(text ?? ''),
  notes: readNotes(String(tinymceNotes ?? description ?? '')),
})

/** What somebody can read on one mind map or on all of theirs. */
function findBranches(call: Call, context: Context, userId: string): BranchRecord[] {
  const { store } = context
  const paperId = call.query('paperId')
  const papers = paperId
    ? [findReadable(context, 'PAPER', paperId, userId)]
    : findDocuments(store, 'PAPER', userId).filter(isInUse)
  return papers.flatMap((paper) => {
    if (paper.deleted) return []
    // While a map captures ideas, only its admins see those of the others.
    const seesAll = !paper.captureMode || getRole(store, paper, userId) === 'ADMIN'
    return store
      .find(indexes.branchesOfPaper, paper._id)
      .filter(({ type }) => type === 'node' || type === 'mainidea')
      .filter(({ deleted, createdBy }) => !deleted && (seesAll || createdBy === userId))
  })
}

export const searchRoutes = [
  route(
    'GET',
    '/api/v2/tasks/search',
    signedIn((call, context, { _id: userId }) => {
      const isPlanned = (task: TaskRecord) => Boolean(task.zones[userId]?.zone)
      const tasks = findTasks(call, context, userId)
      const wanted = call.query('plannerTasks') === 'true' ? tasks.filter(isPlanned) : tasks
      const hits = search(wanted, call.query('query') ?? '', readTask, openFirst)
      const { page, more } = getPage(hits, call)
      const payload = new Payload(context.store, userId)
      addTasks(payload, context.store, userId, page)
      return ok({ ...payload.toBody(['TASK']), more })
    }),
  ),
  route(
    'GET',
    '/api/v2/paper-items/search',
    signedIn((call, context, { _id: userId }) => {
      const branches = findBranches(call, context, userId)
      const hits = search(branches, call.query('query') ?? '', readBranch, newestFirst)
      const { page, more } = getPage(hits, call)
      const papers = page.map(({ paperId }) => context.store.get('PAPER', paperId))
      const payload = new Payload(context.store, userId).add('PAPER', papers)
      return ok({ ...payload.add('PAPER_ITEM', page).toBody(), more })
    }),
  ),
]
