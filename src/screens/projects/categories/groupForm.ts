import type { EntityManager } from '../../../entities/EntityManager'
import type { TextKey } from '../../../i18n/tables'
import { GroupModel } from '../../../models/boards/GroupModel'
import type { GroupStyle } from '../../../models/boards/groupAttributes'
import { ColorManager } from './ColorManager'

// The rules of the form for a new category, or for one that is changed.

type GroupModalView = 'ADD_GROUP_TO_PROJECT' | 'EDIT_GROUP'

/** What the form hands over. */
export interface GroupModalValues {
  groupName: string
  groupStyle: GroupStyle
  /** The category that it lies in. */
  parentGroupId: string | null
}

export interface GroupFormInput {
  viewType: GroupModalView
  projectId: string
  groupId?: string | null
  initialParentGroupId?: string | null
}

export interface GroupFormState extends GroupModalValues {
  /** The colour for a category that lies in none. */
  defaultNextColor: GroupStyle
}

export const allStyles: readonly GroupStyle[] = Object.values(GroupModel.Styles)

const listGroups = (projectId: string, entityManager: EntityManager) =>
  entityManager
    .getCollection('GROUP')
    .filterByProjectId(projectId)
    .filterByNotArchived(entityManager)

export function startGroupForm(
  { viewType, projectId, groupId, initialParentGroupId }: GroupFormInput,
  entityManager: EntityManager,
): GroupFormState {
  const groups = listGroups(projectId, entityManager)
  const used = groups.map((group) => group.get('style'))
  const defaultNextColor = new ColorManager({
    colors: allStyles,
    used,
  }).getNextColor() as GroupStyle
  const edited = viewType === 'EDIT_GROUP' ? groups.get(groupId) : undefined
  const parent = groups.get(initialParentGroupId)
  // A category has the colour of the outermost one around it.
  const styled = parent ? groups.getFirstParent(parent) : edited
  return {
    groupName: edited?.get('name') ?? '',
    groupStyle: styled?.get('style') ?? defaultNextColor,
    parentGroupId: parent?.id ?? null,
    defaultNextColor,
  }
}

export const changeParent = (
  form: GroupFormState,
  parentGroupId: string | null,
  style: GroupStyle | null,
): GroupFormState => ({ ...form, parentGroupId, groupStyle: style ?? form.defaultNextColor })

export type GroupFormErrors = Partial<Record<keyof GroupModalValues, TextKey>>

/** Others may have taken the outer category away, or put it into this one, while the form was open. */
export function findGroupErrors(
  { groupName, groupStyle, parentGroupId }: GroupModalValues,
  { projectId, groupId }: GroupFormInput,
  entityManager: EntityManager,
): GroupFormErrors {
  const errors: GroupFormErrors = {}
  if (!groupName.trim()) errors.groupName = 'Please enter a name'
  if (!allStyles.includes(groupStyle)) errors.groupStyle = 'Please choose a color'
  const groups = listGroups(projectId, entityManager)
  const parent = groups.get(parentGroupId)
  const isInside = parent && [parent.id, ...groups.getParentIds(parent)].includes(groupId ?? '')
  if (parentGroupId !== null && (!parent || isInside)) {
    errors.parentGroupId = 'Please choose a parent category'
  }
  return errors
}
