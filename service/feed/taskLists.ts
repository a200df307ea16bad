import { isEqual } from '../../src/basics/isEqual'
import { compareLists } from '../entities/compareLists'
import { dateXml, userXml } from '../entities/markup'
import type { FeedEvent, TaskChange } from './FeedEvent'

const getId = ({ _id }: { _id: string }) => _id

export function describeTags({ before, after }: TaskChange): FeedEvent[] {
  const { added, removed } = compareLists(before.tags, after.tags, (tag) => tag)
  return [
    ...removed.map((value) => ({ type: 'UPDATE_TAGS_REMOVE', data: { value } })),
    ...added.map((value) => ({ type: 'UPDATE_TAGS_ADD', data: { value } })),
  ]
}

export function describeAssigned({ store, before, after }: TaskChange): FeedEvent[] {
  const people = compareLists(before.assigned, after.assigned, ({ userId }) => userId)
  const toEvent = (type: string) => (person: { userId: string | null }) => ({
    type,
    data: { value: person.userId, userEntityXml: userXml(store, person.userId) },
  })
  return [
    ...people.removed.map(toEvent('UPDATE_ASSIGNED_REMOVE')),
    ...people.added.map(toEvent('UPDATE_ASSIGNED_ADD')),
  ]
}

export function describeZones({ store, before, after }: TaskChange): FeedEvent[] {
  const userIds = new Set([...Object.keys(before.zones), ...Object.keys(after.zones)])
  return [...userIds].flatMap((userId) => {
    const oldValue = before.zones[userId]?.zone ?? null
    const value = after.zones[userId]?.zone ?? null
    if (oldValue === value) return []
    const type = value ? 'UPDATE_ACTION_ZONE' : 'UPDATE_ACTION_ZONE_REMOVE'
    return [{ type, data: { oldValue, value, userEntityXml: userXml(store, userId) } }]
  })
}

export function describeChecklist({ before, after }: TaskChange): FeedEvent[] {
  const { added, removed, kept } = compareLists(before.subtasks, after.subtasks, getId)
  return [
    ...removed.map((value) => ({ type: 'UPDATE_SUBTASKS_REMOVE', data: { value } })),
    ...added.map((value) => ({ type: 'UPDATE_SUBTASKS_ADD', data: { value } })),
    ...kept.flatMap(({ old, now }) => [
      ...(old.name === now.name
        ? []
        : [
            {
              type: 'UPDATE_SUBTASKS_UPDATE_NAME',
              data: { oldValue: old.name, value: now.name },
            },
          ]),
      ...(old.status === now.status
        ? []
        : [
            {
              type: 'UPDATE_SUBTASKS_UPDATE_STATUS',
              data: { oldValue: old.status, value: now.status, name: now.name },
            },
          ]),
    ]),
  ]
}

export function describeImportantDates({ before, after }: TaskChange): FeedEvent[] {
  const dates = compareLists(before.importantDates, after.importantDates, getId)
  const prefix = 'UPDATE_IMPORTANT_DATE'
  return [
    ...dates.removed.map((value) => ({
      type: `${prefix}_REMOVE`,
      data: { value, date: dateXml(value.startAt) },
    })),
    ...dates.added.map((value) => ({
      type: `${prefix}_ADD`,
      data: { value, date: dateXml(value.startAt) },
    })),
    ...dates.kept.flatMap(({ old, now }) => {
      const data = { oldValue: old, value: now }
      const [oldDate, date] = [dateXml(old.startAt), dateXml(now.startAt)]
      return [
        ...(isEqual(old.startAt, now.startAt)
          ? []
          : [{ type: `${prefix}_UPDATE_DATE`, data: { ...data, oldDate, date } }]),
        ...(old.notes === now.notes ? [] : [{ type: `${prefix}_UPDATE_NOTES`, data }]),
      ]
    }),
  ]
}

/** The row shows the comment itself, found by its id. */
export function describeComments({ before, after }: TaskChange): FeedEvent[] {
  return compareLists(before.comments, after.comments, getId).added.map((comment) => ({
    type: 'UPDATE_COMMENTS_ADD',
    data: { value: comment._id, hasAttachment: (comment.attachments ?? []).length > 0 },
    text: comment.text,
  }))
}
