import { isEqual } from '../../src/basics/isEqual'
import { entityXml } from '../../src/i18n/entityXml'
import type { CoverImageRecord } from '../../src/models/tasks/taskAttributes'
import { dateXml } from '../entities/markup'
import type { FeedEvent, TaskChange } from './FeedEvent'

const types = {
  name: 'UPDATE_NAME',
  status: 'UPDATE_STATUS',
  importance: 'UPDATE_IMPORTANCE',
  urgency: 'UPDATE_URGENCY',
  size: 'UPDATE_SIZE',
  percentComplete: 'UPDATE_PERCENT_COMPLETE',
} as const

/** The progress that a status brings along is no news of its own. */
const isImplied = (name: string, { before, after }: TaskChange) =>
  name === 'percentComplete' &&
  before.status !== after.status &&
  (after.percentComplete === 0 || after.percentComplete === 100)

export function describeValues(change: TaskChange): FeedEvent[] {
  const { before, after } = change
  return Object.entries(types).flatMap(([name, type]) => {
    const [oldValue, value] = [before[name] ?? null, after[name] ?? null]
    const isSame = isEqual(oldValue, value) || isImplied(name, change)
    return isSame ? [] : [{ type, data: { oldValue, value } }]
  })
}

export function describeCoverImage({ before, after }: TaskChange): FeedEvent[] {
  const oldValue = (before.coverImage ?? null) as CoverImageRecord | null
  const value = (after.coverImage ?? null) as CoverImageRecord | null
  if (oldValue?.largeUrl === value?.largeUrl) return []
  return [{ type: 'UPDATE_COVER_IMAGE', data: { oldValue, value } }]
}

export function describeDates({ before, after }: TaskChange): FeedEvent[] {
  const describe = (name: 'startAt' | 'dueAt', type: string, oldName: string): FeedEvent[] => {
    const [old, now] = [before[name], after[name]]
    if (isEqual(old ?? null, now ?? null)) return []
    const texts = {
      ...(now && { [`${name}Text`]: dateXml(now) }),
      ...(old && { [oldName]: dateXml(old) }),
    }
    return [{ type, data: texts }]
  }
  return [
    ...describe('startAt', 'UPDATE_START_AT', 'oldStartAtText'),
    ...describe('dueAt', 'UPDATE_DUE_AT', 'oldDueAtText'),
  ]
}

/** A move to another board is told on both of them. */
export function describePlace({ store, before, after }: TaskChange): FeedEvent[] {
  if (before.projectId !== after.projectId) {
    const data = { oldValue: before.projectId, value: after.projectId }
    const source = before.projectId
      ? [{ type: 'UPDATE_PROJECT_ID_SOURCE', data, projectId: before.projectId }]
      : []
    return [...source, { type: 'UPDATE_PROJECT_ID', data }]
  }
  if (before.groupId === after.groupId) return []
  const toXml = (id: string | null) =>
    id && entityXml({ text: store.get('GROUP', id)?.name, type: 'GROUP', id })
  return [
    {
      type: 'UPDATE_GROUP_ID',
      data: {
        groupEntityXml: toXml(after.groupId),
        previousGroupEntityXml: toXml(before.groupId),
      },
    },
  ]
}
