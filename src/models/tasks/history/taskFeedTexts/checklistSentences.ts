import { valueXml } from '../../../../i18n/valueXml'
import type { Sentences } from '../../../sentences'
import type { Subtask } from '../../taskAttributes'
import type { Change } from './taskFeedData'

type StatusChange = Change<Subtask['status']> & { name?: string }

export const checklistSentences: Sentences<never> = {
  UPDATE_SUBTASKS_ADD: ({ value }: Change<Subtask>, t) =>
    t('Added checklist item {{checklistItem}}.', { checklistItem: valueXml(value.name) }),
  UPDATE_SUBTASKS_REMOVE: ({ value }: Change<Subtask>, t) =>
    t('Removed checklist item {{checklistItem}}.', { checklistItem: valueXml(value.name) }),
  UPDATE_SUBTASKS_UPDATE_STATUS: ({ value, name }: StatusChange, t) => {
    // The stored sentence may know the item that the data doesn't name.
    if (!name) return false
    const checklistItem = valueXml(name)
    return value === 'COMPLETED'
      ? t('Completed checklist item {{checklistItem}}.', { checklistItem })
      : t('Uncompleted checklist item {{checklistItem}}.', { checklistItem })
  },
  UPDATE_SUBTASKS_UPDATE_NAME: ({ oldValue, value }: Change<string>, t) =>
    t('Changed title of checklist item {{oldChecklistItem}} to {{checklistItem}}.', {
      oldChecklistItem: valueXml(oldValue),
      checklistItem: valueXml(value),
    }),
}
