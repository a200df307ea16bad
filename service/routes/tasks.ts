import { isAssigned } from '../access/readers'
import type { Context } from '../context'
import { addTasks } from '../entities/content'
import { Payload } from '../entities/Payload'
import type { TaskRecord } from '../entities/records'
import { type Answer, ok } from '../http/answers'
import type { Call } from '../http/Call'
import { route } from '../http/router'
import { signedIn } from '../http/signedIn'
import { findTasks } from './findTasks'

type Test = (task: TaskRecord) => boolean

/** Whose tasks are wanted: anybody's, nobody's, those of one person, or all. */
function isOfPerson(call: Call, name: string): Test {
  if (call.query('assignedAnybody') === 'true') return ({ assigned }) => assigned.length > 0
  if (call.query('assignedNobody') === 'true') return ({ assigned }) => assigned.length === 0
  const userId = call.query(name)
  return (task) => !userId || isAssigned(task, userId)
}

const isNotArchived: Test = ({ status }) => status !== 'ARCHIVED'

/** What has a date, for all weeks at once. */
function isScheduled(call: Call): Test {
  const name = call.query('taskAttribute')
  const isDated: Test = ({ startAt, dueAt }) =>
    (name !== 'dueAt' && startAt !== null) || (name !== 'startAt' && dueAt !== null)
  const isWanted = isOfPerson(call, 'userId')
  return (task) => isNotArchived(task) && isDated(task) && isWanted(task)
}

/** Both ends of the time belong to it. */
function isArchivedMeanwhile(call: Call): Test {
  const getTime = (name: string, otherwise: number) => {
    const time = Date.parse(call.query(name) ?? '')
    return Number.isNaN(time) ? otherwise : time
  }
  const start = getTime('gt', Number.NEGATIVE_INFINITY)
  const end = getTime('lt', Number.POSITIVE_INFINITY)
  return ({ status, archivedAt }) => {
    const time = Date.parse(String(archivedAt))
    return status === 'ARCHIVED' && start <= time && time <= end
  }
}

function isActive(call: Call): Test {
  const withCompleted = call.query('completedTasks') !== 'NONE'
  const isWanted = isOfPerson(call, 'assignedUserId')
  return (task) =>
    isNotArchived(task) && (withCompleted || task.status !== 'COMPLETED') && isWanted(task)
}

function answer({ store }: Context, userId: string, tasks: (TaskRecord | undefined)[]): Answer {
  const payload = new Payload(store, userId)
  addTasks(payload, store, userId, tasks)
  return ok(payload.toBody(['TASK']))
}

const list = (path: string, createTest: (call: Call) => Test) =>
  route(
    'GET',
    path,
    signedIn((call, context, { _id: userId }) =>
      answer(context, userId, findTasks(call, context, userId).filter(createTest(call))),
    ),
  )

export const taskRoutes = [
  list('/api/v2/tasks/scheduled', isScheduled),
  list('/api/v2/tasks/archived', isArchivedMeanwhile),
  list('/api/v2/tasks/all', isActive),
  // Those that are gone or not for the asker are left out.
  route(
    'GET',
    '/api/v2/tasks',
    signedIn((call, context, { _id: userId }) => {
      const tasks = call.queryList('taskIds').map((id) => context.store.get('TASK', id))
      return answer(context, userId, tasks)
    }),
  ),
]
