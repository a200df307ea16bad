import type { Translate } from '../../../i18n/lookup'
import type { TextKey } from '../../../i18n/tables'
import type { FeedItemKind } from '../../../models/tasks/feedItemKinds'

export const ALL = 'all'

/** What the history can be narrowed to, in the order of the list. */
export const kindLabels: readonly [kind: FeedItemKind | typeof ALL, label: TextKey][] = [
  [ALL, 'All activity'],
  ['comments', 'Comments'],
  ['task-completed', 'Task completion'],
  ['task-checklists', 'Checklists'],
  ['task-dates', 'Dates'],
  ['task-created', 'Task created'],
  ['task-assigned', 'Assignments'],
  ['task-progress', 'Task progress'],
  ['task-notes', 'Notes'],
  ['task-attachment-added', 'Attachments'],
  ['task-importance', 'Importance'],
  ['task-urgency', 'Urgency'],
  ['task-effort', 'Effort'],
]

/** Names what is chosen, in the order of the list. */
export function summarizeKinds(chosen: readonly string[], t: Translate): string {
  const shown = chosen.length > 0 ? chosen : [ALL]
  const labels = kindLabels.filter(([kind]) => shown.includes(kind)).map(([, label]) => t(label))
  if (labels.length < 2) return labels.join('')
  const nameOne = labels.slice(0, -1).join(', ')
  return t('{{nameOne}} and {{nameTwo}}', { nameOne, nameTwo: labels.at(-1) })
}

/** What is chosen after a press on a kind. */
export function toggleKind(chosen: readonly string[], kind: string): readonly string[] {
  if (kind === ALL) return []
  return chosen.includes(kind) ? chosen.filter((each) => each !== kind) : [...chosen, kind]
}
