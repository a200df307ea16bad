import { valueXml } from '../../../../i18n/valueXml'
import type {
  CoverImageRecord,
  TaskImportance,
  TaskSize,
  TaskStatus,
  TaskUrgency,
} from '../../taskAttributes'
import * as labels from '../../taskLabels'
import { checklistSentences } from './checklistSentences'
import { createFeedText } from './createFeedText'
import { taskDateSentences } from './taskDateSentences'
import type { Change, Markup } from './taskFeedData'
import { taskPlaceSentences } from './taskPlaceSentences'

type Person = Markup<'userEntityXml'>

/** What happened to a task. */
export const TaskFeedTaskText = createFeedText({
  ...taskPlaceSentences,
  ...taskDateSentences,
  ...checklistSentences,
  CREATE: (_, t) => t('Created.'),
  // The row shows the comment itself.
  UPDATE_COMMENTS_ADD: () => '',
  UPDATE_NAME: ({ oldValue, value }: Change<string>, t) =>
    t('Changed title from {{oldTaskName}} to {{taskName}}.', {
      oldTaskName: valueXml(oldValue),
      taskName: valueXml(value),
    }),
  UPDATE_NOTES: (_, t) => t('Updated notes.'),
  UPDATE_STATUS: ({ oldValue, value }: Change<TaskStatus>, t) =>
    t('Changed status from {{oldStatus}} to {{status}}.', {
      oldStatus: valueXml(labels.getStatusLabel(oldValue, t)),
      status: valueXml(labels.getStatusLabel(value, t)),
    }),
  UPDATE_PERCENT_COMPLETE: (data: Change<number>, t) =>
    t(
      'Changed percent complete from <value>{{oldPercentComplete}}%</value> to <value>{{percentComplete}}%</value>.',
      { oldPercentComplete: data.oldValue, percentComplete: data.value },
    ),
  UPDATE_IMPORTANCE: ({ oldValue, value }: Change<TaskImportance>, t) =>
    t('Changed importance from {{oldImportance}} to {{importance}}.', {
      oldImportance: valueXml(labels.getImportanceLabel(oldValue, t)),
      importance: valueXml(labels.getImportanceLabel(value, t)),
    }),
  UPDATE_URGENCY: ({ oldValue, value }: Change<TaskUrgency>, t) =>
    t('Changed urgency from {{oldUrgency}} to {{urgency}}.', {
      oldUrgency: valueXml(labels.getUrgencyLabel(oldValue, t)),
      urgency: valueXml(labels.getUrgencyLabel(value, t)),
    }),
  UPDATE_SIZE: ({ oldValue, value }: Change<TaskSize>, t) =>
    t('Changed effort from {{oldEffort}} to {{effort}}.', {
      oldEffort: valueXml(labels.getSizeLabel(oldValue, t)),
      effort: valueXml(labels.getSizeLabel(value, t)),
    }),
  UPDATE_COVER_IMAGE: ({ oldValue, value }: Change<CoverImageRecord | null>, t) => {
    if (!value) return t('Removed cover image.')
    return oldValue ? t('Updated cover image.') : t('Added cover image.')
  },
  UPDATE_TAGS_ADD: ({ value }: Change<string>, t) =>
    t('Added tag {{tag}}.', { tag: valueXml(value) }),
  UPDATE_TAGS_REMOVE: ({ value }: Change<string>, t) =>
    t('Removed tag {{tag}}.', { tag: valueXml(value) }),
  UPDATE_ASSIGNED_ADD: ({ userEntityXml: userName }: Person, t) =>
    t('Assigned to {{userName}}.', { userName }),
  UPDATE_ASSIGNED_REMOVE: ({ userEntityXml: userName }: Person, t) =>
    t('Unassigned {{userName}}.', { userName }),
})
