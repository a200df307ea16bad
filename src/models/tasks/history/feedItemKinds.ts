import type { TaskFeedItemAttributes } from './taskFeedItemAttributes'

type Type = NonNullable<TaskFeedItemAttributes['type']>

/**
 * What the history of a board can be narrowed to, by the type of its entries; those with nothing are only
 * seen among all others. The service, which picks the entries, knows the kinds by these names.
 */
const kindsOfTypes = {
  CREATE: ['task-created'],
  UPDATE_COMMENTS_ADD: ['comments', 'task-attachment-added'],
  UPDATE_STATUS: ['task-completed'],
  UPDATE_PERCENT_COMPLETE: ['task-progress'],
  UPDATE_NOTES: ['task-notes'],
  UPDATE_IMPORTANCE: ['task-importance'],
  UPDATE_URGENCY: ['task-urgency'],
  UPDATE_SIZE: ['task-effort'],
  UPDATE_ASSIGNED_ADD: ['task-assigned'],
  UPDATE_ASSIGNED_REMOVE: ['task-assigned'],
  UPDATE_SUBTASKS_ADD: ['task-checklists'],
  UPDATE_SUBTASKS_REMOVE: ['task-checklists'],
  UPDATE_SUBTASKS_UPDATE_NAME: ['task-checklists'],
  UPDATE_SUBTASKS_UPDATE_STATUS: ['task-checklists'],
  UPDATE_START_AT: ['task-dates'],
  UPDATE_DUE_AT: ['task-dates'],
  UPDATE_IMPORTANT_DATE_ADD: ['task-dates'],
  UPDATE_IMPORTANT_DATE_REMOVE: ['task-dates'],
  UPDATE_IMPORTANT_DATE_UPDATE_DATE: ['task-dates'],
  UPDATE_IMPORTANT_DATE_UPDATE_NOTES: ['task-dates'],
  UPDATE_NAME: [],
  UPDATE_COVER_IMAGE: [],
  UPDATE_TAGS_ADD: [],
  UPDATE_TAGS_REMOVE: [],
  UPDATE_GROUP_ID: [],
  UPDATE_PROJECT_ID: [],
  UPDATE_PROJECT_ID_SOURCE: [],
  UPDATE_ACTION_ZONE: [],
  UPDATE_ACTION_ZONE_REMOVE: [],
  DEPENDENCY_CREATE: [],
  PROJECT_CREATE: [],
  UPDATE_MEMBER_ADD: [],
  UPDATE_MEMBER_REMOVE: [],
  GROUP_CREATE: [],
  GROUP_UPDATE_NAME: [],
} as const satisfies Record<Type, readonly string[]>

export type FeedItemKind = (typeof kindsOfTypes)[Type][number]

type Entry = { type?: string | null; data?: { value?: unknown; hasAttachment?: unknown } }

/** Whether an entry is of one of these kinds. Those that are unknown here have none. */
export const isOfKinds = (kinds: readonly string[], { type, data }: Entry): boolean =>
  findKinds(type).some((kind) => {
    if (!kinds.includes(kind)) return false
    if (kind === 'task-completed') return data?.value === 'COMPLETED'
    return kind !== 'task-attachment-added' || Boolean(data?.hasAttachment)
  })

const findKinds = (type: string | null | undefined): readonly FeedItemKind[] =>
  type && Object.hasOwn(kindsOfTypes, type) ? kindsOfTypes[type as Type] : []
