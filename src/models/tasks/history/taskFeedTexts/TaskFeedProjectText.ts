import { valueXml } from '../../../../i18n/valueXml'
import { createFeedText } from './createFeedText'
import type { Change } from './taskFeedData'

type Members = { userEntitiesXml: readonly string[] }

/** What happened to a task board itself. */
export const TaskFeedProjectText = createFeedText({
  PROJECT_CREATE: (_, t) => t('Task Board created.'),
  UPDATE_NAME: ({ oldValue, value }: Change<string>, t) =>
    t('Changed Task Board title from {{oldTaskBoardName}} to {{taskBoardName}}.', {
      oldTaskBoardName: valueXml(oldValue),
      taskBoardName: valueXml(value),
    }),
  UPDATE_MEMBER_ADD: ({ userEntitiesXml }: Members, t) =>
    t('Added Task Board members: {{userNames}}.', { userNames: userEntitiesXml.join(', ') }),
  UPDATE_MEMBER_REMOVE: ({ userEntitiesXml }: Members, t) =>
    t('Removed Task Board members: {{userNames}}.', { userNames: userEntitiesXml.join(', ') }),
  GROUP_CREATE: ({ value }: Change<string>, t) =>
    t('Category {{categoryName}} created.', { categoryName: valueXml(value) }),
  GROUP_UPDATE_NAME: ({ oldValue, value }: Change<string>, t) =>
    t('Changed category title from {{oldCategoryName}} to {{categoryName}}.', {
      oldCategoryName: valueXml(oldValue),
      categoryName: valueXml(value),
    }),
})
