import { useState } from 'react'
import { useTranslation } from '../../i18n/useTranslation'
import { useForceRender } from '../../ui/base/useForceRender'
import type { Board } from '../../ui/boards/types'
import { IconButton } from '../../ui/kit/IconButton'
import { useTheme } from '../../ui/kit/useTheme'
import { HomeTaskForm } from './HomeTaskForm'

/** Adds a task to a task board, for who may do so. */
export function NewBoardTask({ board }: { board: Board }) {
  const { t } = useTranslation()
  const { colors } = useTheme()
  const [isOpen, setIsOpen] = useState(false)
  useForceRender(board, 'change:permissions')
  if (board.entityType !== 'PROJECT' || !board.checkPermission('project/task/create')) return null
  return (
    <>
      <IconButton
        icon="plus"
        label={t('New Task in {{name}}', { name: board.get('name') })}
        color={colors.primaryVariant}
        onPress={() => setIsOpen(true)}
      />
      {isOpen && (
        <HomeTaskForm
          viewType="ADD_TASK_TO_PROJECT"
          initialProjectId={board.id}
          onClose={() => setIsOpen(false)}
        />
      )}
    </>
  )
}
