import { useRef } from 'react'
import { useTranslation } from '../../../i18n/useTranslation'
import type { FilterState } from '../../../models/tasks/taskFilterState'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import { Board, type BoardHandle } from '../../../ui/board/Board'
import { type BoardCategory, type BoardRow, SORT_TYPES } from '../../../ui/board/boardTypes'
import type { ScreenNavigation } from '../../../ui/kit/screen/navigation'
import { dropInCategory } from './dropInCategory'
import { noteLastGroup } from './lastGroups'
import { useShownGroup } from './useShownGroup'
import { useSwipeHint } from './useSwipeHint'
import { useWorkflowBoard } from './useWorkflowBoard'

interface ProjectWorkflowGroupListProps {
  navigation: ScreenNavigation
  projectId: string
  /** Whose column is shown: that of the tasks without a category for null, and for one that has gone. */
  groupId: string | null
  filterState: FilterState
  /** Keep it the same. */
  onEditGroup: (group: BoardCategory) => void
  /** Told the category of the column in view, null for the one without. */
  onUpdateGroupId: (groupId: string | null) => void
  /** Without it, the columns don't invite to add tasks. */
  toggleTaskCreate?: (groupId: string | null) => void
}

/** The categories of a task board side by side, with cards that can be dragged. */
export function ProjectWorkflowGroupList({
  navigation,
  projectId,
  groupId,
  filterState,
  onEditGroup,
  onUpdateGroupId,
  toggleTaskCreate,
}: ProjectWorkflowGroupListProps) {
  const { t } = useTranslation()
  const entityManager = useEntityManager()
  const repository = useWorkflowBoard(projectId, filterState, onEditGroup)
  const board = useRef<BoardHandle>(null)
  const noteShown = (id: string | null) => {
    if (id) noteLastGroup(projectId, id)
    onUpdateGroupId(id)
  }
  const groupIds = useShownGroup({ board, repository, groupId, onUpdateGroupId: noteShown })
  useSwipeHint(groupIds.length > 1)

  const openTask = ({ task }: BoardRow) => {
    if (!task) return
    const params = { taskId: task.id, previousScreen: 'Project' }
    navigation.navigate({ routeName: 'Task', params })
  }
  return (
    <Board
      ref={board}
      boardRepository={repository}
      sortBy={SORT_TYPES.GROUP}
      onItemPress={openTask}
      onDragEnd={(event) => dropInCategory(event, projectId, { entityManager, navigation, t })}
      onScrollEnd={(column) => noteShown(column?.group?.id ?? null)}
      toggleTaskCreate={toggleTaskCreate}
      showPagination
    />
  )
}
