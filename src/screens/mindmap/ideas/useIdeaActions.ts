import { useTranslation } from '../../../i18n/useTranslation'
import type { PaperModel } from '../../../models/maps/PaperModel'
import type { TopBarAction } from '../../../ui/kit/TopBar'
import type { IdeaSelection } from './useIdeaSelection'

interface IdeaActionsOptions {
  paper: PaperModel
  selection: IdeaSelection
  isEditing: boolean
  onDelete: (ids: readonly string[]) => void
}

/** What the top bar offers: to select several ideas, or what can be done with those. */
export function useIdeaActions({
  paper,
  selection,
  isEditing,
  onDelete,
}: IdeaActionsOptions): TopBarAction[] {
  const { t } = useTranslation()
  if (!selection.isMultiSelect) {
    return [
      {
        key: 'multi',
        label: t('Multi-Select'),
        leadingIcon: 'checkbox-multiple-marked-outline',
        show: 'always',
        disabled: isEditing,
        onPress: selection.start,
      },
    ]
  }
  const may = (right: 'parentId' | 'deleted') =>
    selection.ids.length > 0 && paper.checkPermission(`paper/paperItem/update/${right}`)
  return [
    {
      key: 'move',
      label: t('Move Ideas'),
      show: 'always',
      disabled: !may('parentId'),
      onPress: selection.moveAll,
    },
    {
      key: 'delete',
      label: t('Delete'),
      leadingIcon: 'trash-can-outline',
      show: 'always',
      disabled: !may('deleted'),
      onPress: () => onDelete(selection.ids),
    },
  ]
}
