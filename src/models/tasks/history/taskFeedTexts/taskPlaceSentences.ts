import { entityXml } from '../../../../i18n/entityXml'
import type { Translate } from '../../../../i18n/lookup'
import { valueXml } from '../../../../i18n/valueXml'
import type { Sentences } from '../../../sentences'
import type { TaskZone } from '../../taskAttributes'
import { getFriendlyZoneName } from '../../taskLabels'
import type { Change, Markup } from './taskFeedData'

type Category = Markup<'groupEntityXml' | 'previousGroupEntityXml'>
type Zone = Change<TaskZone | null> & Markup<'userEntityXml'>
type Dependency = { predecessorTaskId: string; successorTaskId: string }

function describeMove({ oldValue, value }: Change<string | null>, t: Translate): string {
  const boardXml = (id: string | null) =>
    entityXml({ text: t('another project'), type: 'PROJECT', id })
  return t('Moved from {{oldProjectName}} into {{projectName}}.', {
    oldProjectName: boardXml(oldValue),
    projectName: boardXml(value),
  })
}

/** Boards, categories, planners and the order among tasks. */
export const taskPlaceSentences: Sentences<never> = {
  UPDATE_PROJECT_ID: describeMove,
  UPDATE_PROJECT_ID_SOURCE: describeMove,
  UPDATE_GROUP_ID: (data: Category, t) => {
    const { groupEntityXml: categoryName, previousGroupEntityXml: oldCategoryName } = data
    if (categoryName && oldCategoryName) {
      return t('Moved from category {{oldCategoryName}} into category {{categoryName}}.', {
        oldCategoryName,
        categoryName,
      })
    }
    if (categoryName) return t('Moved into category {{categoryName}}.', { categoryName })
    return oldCategoryName
      ? t('Took out of category {{oldCategoryName}}.', { oldCategoryName })
      : false
  },
  UPDATE_ACTION_ZONE: (data: Zone, t) => {
    const userName = data.userEntityXml
    const value = valueXml(getFriendlyZoneName(data.value, t))
    if (!data.oldValue) {
      return t('Set to {{value}} in the Planner for {{userName}}.', { value, userName })
    }
    const oldValue = valueXml(getFriendlyZoneName(data.oldValue, t))
    return t('Changed from {{oldValue}} to {{value}} in the Planner for {{userName}}.', {
      oldValue,
      value,
      userName,
    })
  },
  UPDATE_ACTION_ZONE_REMOVE: ({ userEntityXml: userName }: Zone, t) =>
    t('Removed from the Planner for {{userName}}.', { userName }),
  DEPENDENCY_CREATE: ({ predecessorTaskId, successorTaskId }: Dependency, t) => {
    const taskXml = (id: string) => entityXml({ text: t('another task'), type: 'TASK', id })
    return t('Created dependency from {{startTask}} to {{endTask}}.', {
      startTask: taskXml(predecessorTaskId),
      endTask: taskXml(successorTaskId),
    })
  },
}
