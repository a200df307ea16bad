import type { TaskFeedItemAttributes } from './taskFeedItemAttributes'

type Type = NonNullable<TaskFeedItemAttributes['type']>

/**
 * What the history of a board can be narrowed to. The service, which picks the entries, knows the kinds
 * by these names.
 */
const types = {
  comments: ['UPDATE_COMMENTS_ADD'],
  'task-completed': ['UPDATE_STATUS'],
  'task-checklists': [
    'UPDATE_SUBTASKS_ADD',
    'UPDATE_SUBTASKS_REMOVE',
    'UPDATE_SUBTASKS_UPDATE_NAME',
    'UPDATE_SUBTASKS_UPDATE_STATUS',
  ],
  'task-dates': [
    'UPDATE_START_AT',
    'UPDATE_DUE_AT',
    'UPDATE_IMPORTANT_DATE_ADD',
    'UPDATE_IMPORTANT_DATE_UPDATE_DATE',
    'UPDATE_IMPORTANT_DATE_REMOVE',
    'UPDATE_IMPORTANT_DATE_UPDATE_NOTES',
  ],
  'task-created': ['CREATE'],
  'task-assigned': ['UPDATE_ASSIGNED_ADD', 'UPDATE_ASSIGNED_REMOVE'],
  'task-progress': ['UPDATE_PERCENT_COMPLETE'],
  'task-notes': ['UPDATE_NOTES'],
  'task-attachment-added': ['UPDATE_COMMENTS_ADD'],
  'task-importance': ['UPDATE_IMPORTANCE'],
  'task-urgency': ['UPDATE_URGENCY'],
  'task-effort': ['UPDATE_SIZE'],
} as const satisfies Record<string, readonly Type[]>

export type FeedItemKind = keyof typeof types

type Entry = { type?: string | null; data?: { value?: unknown; hasAttachment?: unknown } }

/** Whether an entry is of one of these kinds. Those that are unknown here have none. */
export const isOfKinds = (kinds: readonly string[], entry: Entry): boolean =>
  kinds.some((kind) => isOfKind(kind, entry))

function isOfKind(kind: string, { type, data }: Entry): boolean {
  if (!Object.hasOwn(types, kind)) return false
  const isOfType = (types[kind as FeedItemKind] as readonly unknown[]).includes(type)
  if (kind === 'task-completed') return isOfType && data?.value === 'COMPLETED'
  if (kind === 'task-attachment-added') return isOfType && Boolean(data?.hasAttachment)
  return isOfType
}
