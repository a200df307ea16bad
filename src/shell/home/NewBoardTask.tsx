import { useTranslation } from '../../i18n/useTranslation'
import type { DocumentModel } from '../../models/documents/DocumentModel'
import { useForceRender } from '../../ui/base/useForceRender'
import { IconButton } from '../../ui/kit/IconButton'
import { useTheme } from '../../ui/kit/useTheme'

interface NewBoardTaskProps {
  board: DocumentModel
  onPress: (board: DocumentModel) => void
}

/** Adds a task to a task board, for who may do so. */
export function NewBoardTask({ board, onPress }: NewBoardTaskProps) {
  const { t } = useTranslation()
  const { colors } = useTheme()
  useForceRender(board, 'change:permissions')
  if (board.entityType !== 'PROJECT' || !board.checkPermission('project/task/create')) return null
  return (
    <IconButton
      icon="plus"
      label={t('New Task in {{name}}', { name: board.get('name') })}
      color={colors.primaryVariant}
      onPress={() => onPress(board)}
    />
  )
}
