import { useState } from 'react'
import { useTranslation } from '../../../i18n/useTranslation'
import type { GroupModel } from '../../../models/boards/GroupModel'
import type { ProjectModel } from '../../../models/boards/ProjectModel'
import { showAlert } from '../../../platform/alerts'
import { hasBoardRight } from '../../../ui/base/boardRights'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import type { PickerTheme } from '../../../ui/pickers/styleColours'
import { readCategory, updateCategory } from './categoryChanges'
import { GroupModal } from './GroupModal'
import type { GroupModalValues } from './groupForm'

interface EditedCategoryProps {
  group: GroupModel
  project: ProjectModel
  theme: PickerTheme
  onClose: () => void
}

/** The form of a category that is there already, in which it can be deleted too. */
export function EditedCategory({ group, project, theme, onClose }: EditedCategoryProps) {
  const { t } = useTranslation()
  const entityManager = useEntityManager()
  const [opened] = useState(() => readCategory(group))
  const save = (values: GroupModalValues) => updateCategory(entityManager, group, opened, values)
  const remove = () => {
    // It is put away with its tasks, which keep it.
    group.updateArchived(entityManager, true)
    onClose()
  }
  const askToRemove = () =>
    showAlert({
      title: t('Delete Category?'),
      message: t('Are you sure you want to delete this category?'),
      buttons: [
        { text: t('Cancel'), style: 'cancel' },
        { text: t('Yes'), onPress: remove },
      ],
      dismissable: true,
    })
  return (
    <GroupModal
      viewType="EDIT_GROUP"
      withKeyboardShift
      projectId={project.id}
      groupId={group.id}
      initialParentGroupId={opened.parentId}
      theme={theme}
      canDelete={hasBoardRight(project, 'group/update/archived')}
      onDelete={askToRemove}
      isVisible
      onCloseModal={onClose}
      onSaveChanges={save}
    />
  )
}
