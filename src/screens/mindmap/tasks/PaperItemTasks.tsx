import { type Ref, useCallback, useImperativeHandle, useRef, useState } from 'react'
import { FlatList, StyleSheet, type TextInput, View } from 'react-native'
import { getEntityRoute } from '../../../app/routes/entityRoutes'
import type { EntityManager } from '../../../entities/EntityManager'
import { useTranslation } from '../../../i18n/useTranslation'
import type { PaperItemModel } from '../../../models/maps/PaperItemModel'
import type { TaskModel } from '../../../models/tasks/TaskModel'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import { useLiveRows } from '../../../ui/base/useLiveList'
import { Button } from '../../../ui/kit/Button'
import { EmptyState } from '../../../ui/kit/EmptyState'
import { column, space } from '../../../ui/kit/tokens'
import { mayEditBranch } from '../../../ui/rights/branchRights'
import { mayCreateTask } from '../../../ui/taskForm/mayCreateTask'
import { TaskListItemSeparator } from '../../../ui/tasks/TaskListItemSeparator'
import { TaskRow } from '../../../ui/tasks/TaskRow'
import type { BranchTabProps } from '../branch/branchTabs'
import { SelectionPill } from '../SelectionPill'
import { findScroller, useFieldAtEnd } from '../useFieldAtEnd'
import { useRoomForButtons } from '../useRoomForButtons'
import { useTicked } from '../useTicked'
import { createTaskForBranch, type NewTaskChoices } from './createTaskForBranch'
import { FindTasksDialog } from './FindTasksDialog'
import { PaperItemNewTaskListItem } from './PaperItemNewTaskListItem'

export interface PaperItemTasksHandle {
  onPressAddTask(): void
  onPressFindTasks(): void
}

interface PaperItemTasksProps extends BranchTabProps {
  /** Whether an empty list tells what it is for. */
  hasHint: boolean
  ref?: Ref<PaperItemTasksHandle>
}

/** The tasks that a branch links to. */
export function PaperItemTasks({ item, paper, navigation, hasHint, ref }: PaperItemTasksProps) {
  const { t } = useTranslation()
  const entityManager = useEntityManager()
  const tasks = useLinkedTasks(item)
  const list = useRef<FlatList<TaskModel>>(null)
  const room = useRoomForButtons()
  const newTask = useRef<TextInput>(null)
  const newRow = useFieldAtEnd(newTask, () => findScroller(list.current), room)
  const { ticked, toggle, clear } = useTicked()
  // What somebody else has unlinked is no longer selected.
  const selectedIds = ticked.filter((id) => tasks.some((task) => task.id === id))
  const [isAdding, setIsAdding] = useState(false)
  const [isSearching, setIsSearching] = useState(false)
  const mayLink = () =>
    mayEditBranch(item, 'update/linkedEntities', { entityManager, navigation, t })
  useImperativeHandle(ref, () => ({
    onPressAddTask() {
      if (!mayLink()) return
      setIsAdding(true)
      newTask.current?.focus()
    },
    onPressFindTasks() {
      if (mayLink()) setIsSearching(true)
    },
  }))

  const create = (choices: NewTaskChoices): boolean => {
    if (!mayLink() || !mayCreateTask(choices.projectId, t, entityManager)) return false
    setIsAdding(false)
    createTaskForBranch(item, choices, entityManager)
    return true
  }
  const link = (ids?: readonly string[]) => {
    setIsSearching(false)
    if (ids?.length && mayLink()) item.addTasks(entityManager, ids)
  }
  const unlinkSelected = () => {
    if (!mayLink()) return
    item.removeTasks(entityManager, selectedIds)
    clear()
  }
  const openTask = useCallback(
    (id: string) => navigation.navigate(getEntityRoute('Task', id)),
    [navigation],
  )
  return (
    <View style={styles.page}>
      {selectedIds.length > 0 && (
        <View style={[column.text, styles.bar]}>
          <Button label={t('Remove Selected Tasks')} onPress={unlinkSelected} />
        </View>
      )}
      <FlatList
        ref={list}
        data={tasks}
        extraData={selectedIds}
        {...newRow.listProps}
        scrollEventThrottle={16}
        keyExtractor={({ id }) => id}
        keyboardShouldPersistTaps="handled"
        automaticallyAdjustKeyboardInsets
        contentContainerStyle={[column.text, styles.list, room]}
        ItemSeparatorComponent={TaskListItemSeparator}
        ListEmptyComponent={
          isAdding ? null : (
            <EmptyState
              drawing="tasks"
              text={hasHint ? t('Add tasks to your branch here') : t('No Tasks')}
            />
          )
        }
        renderItem={({ item: task }) => (
          <TaskRow
            task={task}
            styleOf="own"
            showBreadcrumb
            showSpacing
            showPercentageComplete
            enableMultiSelect
            selectedItemIds={selectedIds}
            onPress={openTask}
            onPressSelect={toggle}
          />
        )}
        ListFooterComponent={
          isAdding ? (
            <View style={tasks.length > 0 && styles.newRow}>
              <PaperItemNewTaskListItem
                ref={newTask}
                paper={paper}
                keepAs={`task:${item.id}`}
                defaultTaskName={
                  item.getLinkedTaskIds().length > 0 ? '' : item.getText().replaceAll('\n', ' ')
                }
                onSubmit={create}
                onPressClose={() => setIsAdding(false)}
                onFocus={newRow.showSoon}
                onUnfold={newRow.showEnd}
              />
            </View>
          ) : null
        }
      />
      {selectedIds.length > 0 && (
        <SelectionPill
          text={t('{{count}} TASK SELECTED', { count: selectedIds.length })}
          onClear={clear}
        />
      )}
      <FindTasksDialog
        linkedTaskIds={item.getLinkedTaskIds()}
        isVisible={isSearching}
        onClose={link}
      />
    </View>
  )
}

const TYPES = ['PAPER_ITEM', 'TASK'] as const

/** Those that the device holds, in the order of all tasks. */
function useLinkedTasks(item: PaperItemModel): readonly TaskModel[] {
  const read = useCallback(
    (entityManager: EntityManager) =>
      entityManager.getCollection('TASK').filterByIds(item.getLinkedTaskIds()).models,
    [item],
  )
  return useLiveRows(TYPES, read)
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  bar: { alignItems: 'flex-start', paddingTop: space.part, paddingHorizontal: space.part },
  list: { flexGrow: 1, paddingTop: space.edge },
  newRow: { paddingTop: space.edge },
})
