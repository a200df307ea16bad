import { memo, useCallback, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import type { EntityManager } from '../../../entities/EntityManager'
import { useTranslation } from '../../../i18n/useTranslation'
import type { PaperModel } from '../../../models/maps/PaperModel'
import { useEntity } from '../../../ui/base/useEntity'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import { useEntityValue } from '../../../ui/base/useEntityValue'
import { useLiveRows } from '../../../ui/base/useLiveList'
import { Button } from '../../../ui/kit/Button'
import { space } from '../../../ui/kit/tokens'
import { useLinkableMaps } from '../../../ui/pickers/linkChoices'
import { isVisitorOf } from '../../../ui/rights/documentRights'
import { mayEditTask } from '../../../ui/rights/taskRights'
import type { SectionProps } from '../info/sectionProps'
import {
  TaskMindMapBreadcrumbItem,
  type TaskMindMapBreadcrumbItemHandle,
} from './TaskMindMapBreadcrumbItem'

const MOST_LINKS = 3

/** The mind maps that a task belongs to: that of its board, and those with a branch that links it. */
export const TaskMindMapBreadcrumb = memo(({ task, project, navigation }: SectionProps) => {
  const { t } = useTranslation()
  const entityManager = useEntityManager()
  const links = useLinks(task.id)
  const papers = useLinkableMaps()
  const boardMap = useBoardMap(project)
  const newRow = useRef<TaskMindMapBreadcrumbItemHandle>(null)
  const [isAdding, setIsAdding] = useState(false)
  const [newId, setNewId] = useState<string | null>(null)
  // The row for a new link goes when that link has a row of its own.
  if (newId && links.some(({ id }) => id === newId)) {
    setNewId(null)
    setIsAdding(false)
  }

  const add = () => {
    // Whoever only looks at a board can't hang its tasks on a map of their own: the service refuses such links.
    const isGuest = project && (project.isOfService() || isVisitorOf(project, entityManager))
    const surroundings = { entityManager, navigation, t }
    if (isGuest && !mayEditTask(task, 'update/linkedEntities', surroundings)) return
    if (isAdding) newRow.current?.chooseMap()
    else setIsAdding(true)
  }
  const row = { task, papers, navigation }
  const hasBoardLink = links.some((branch) => branch.getPaperId() === boardMap?.id)
  return (
    <>
      {boardMap && !hasBoardLink && (
        <TaskMindMapBreadcrumbItem
          key={boardMap.id}
          {...row}
          paperId={boardMap.id}
          branch={null}
          isOfBoard
        />
      )}
      {links.map((branch) => (
        <TaskMindMapBreadcrumbItem
          key={branch.id}
          {...row}
          paperId={branch.getPaperId()}
          branch={branch}
          isOfBoard={branch.getPaperId() === boardMap?.id}
        />
      ))}
      {isAdding && (
        <TaskMindMapBreadcrumbItem
          ref={newRow}
          {...row}
          paperId={null}
          branch={null}
          onLink={setNewId}
        />
      )}
      {links.length < (isAdding ? MOST_LINKS - 1 : MOST_LINKS) && (
        <View style={styles.add}>
          <Button label={t('Add to another Mind Map')} onPress={add} />
        </View>
      )}
    </>
  )
})

const BRANCH_TYPES = ['PAPER_ITEM'] as const

function useLinks(taskId: string) {
  const read = useCallback(
    (entityManager: EntityManager) =>
      entityManager.getCollection('PAPER_ITEM').filterByLinkedTaskId(taskId).models,
    [taskId],
  )
  return useLiveRows(BRANCH_TYPES, read)
}

/** The mind map that the task's board belongs to. Boards can belong to other documents too. */
function useBoardMap(project: SectionProps['project']): PaperModel | undefined {
  const id = useEntityValue(project, 'change:parentBoardId', () => project?.get('parentBoardId'))
  return useEntity('PAPER', id)
}

const styles = StyleSheet.create({
  add: { alignItems: 'flex-end', paddingHorizontal: space.part, paddingBottom: space.part },
})
