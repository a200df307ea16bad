import { memo } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { useTranslation } from '../../i18n/useTranslation'
import type { TaskModel } from '../../models/tasks/TaskModel'
import { type TaskZone, zonesInOrder } from '../../models/tasks/taskAttributes'
import { getFriendlyZoneName } from '../../models/tasks/taskLabels'
import { withBoundary } from '../../ui/base/Boundary'
import { useEntityManager } from '../../ui/base/useEntityManager'
import { useForceRender } from '../../ui/base/useForceRender'
import { useTaskDates } from '../../ui/base/useTaskDates'
import { theme } from '../../ui/kit/theme'
import { space } from '../../ui/kit/tokens'
import { typography } from '../../ui/kit/typography'
import { brokenRow } from '../../ui/lists/brokenRow'
import { TaskAssignedUsersIndicator } from '../../ui/tasks/TaskAssignedUsersIndicator'
import { TaskBreadcrumb } from '../../ui/tasks/TaskBreadcrumb'
import { TaskMeta } from '../../ui/tasks/TaskMeta'
import { OptionPicker } from './OptionPicker'

interface ActionZoneImportModalTaskProps {
  task: TaskModel
  /** What has been picked for it, until that is saved. */
  zone?: TaskZone | null
  onChangeZone: (taskId: string, zone: TaskZone | null) => void
}

/** Dates alone. */
const NOTHING_ELSE = { attachments: [], subtasks: [], completedSubtask: [], tags: [] }

/** An unplanned task, and where in the planner it will go. */
export const ActionZoneImportModalTask = memo(
  withBoundary('unplanned task', PlainActionZoneImportModalTask, ({ task }) => task, brokenRow),
)

function PlainActionZoneImportModalTask({
  task,
  zone,
  onChangeZone,
}: ActionZoneImportModalTaskProps) {
  const { t } = useTranslation()
  const userId = useEntityManager().user?.id ?? ''
  useForceRender(task)
  useTaskDates(task)
  const isCompleted = task.isCompleted()
  const zones = zonesInOrder.map((value) => ({ value, label: getFriendlyZoneName(value, t) }))
  return (
    <View style={styles.row}>
      <View style={styles.details}>
        <Text
          numberOfLines={2}
          style={[typography.subtitle2, styles.name, isCompleted && styles.done]}
        >
          {task.get('name')}
        </Text>
        <TaskBreadcrumb
          projectId={task.get('projectId')}
          groupId={task.get('groupId')}
          separator=" > "
          numberOfLines={1}
          style={styles.place}
        />
        <TaskMeta
          startAt={task.get('startAt')}
          dueAt={task.get('dueAt')}
          isCompletedCache={isCompleted}
          {...NOTHING_ELSE}
        />
      </View>
      <TaskAssignedUsersIndicator assigned={task.get('assigned')} />
      <View style={styles.picker}>
        <OptionPicker<TaskZone | null>
          label={[t('My Planner'), task.get('name'), isCompleted && t('Completed')]
            .filter(Boolean)
            .join(', ')}
          options={[{ value: null, label: t('Not set'), labelSelected: t('Plan this') }, ...zones]}
          selectedValue={zone ?? task.getZones(userId)?.zone ?? null}
          onChange={(value) => onChangeZone(task.id, value)}
        />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.part,
    minHeight: 64,
    paddingVertical: space.part,
    paddingHorizontal: space.edge,
  },
  details: { flex: 1, gap: 2 },
  name: { fontWeight: '700' },
  done: { textDecorationLine: 'line-through', opacity: 0.6 },
  place: { fontSize: 12, color: theme.colors.quiet },
  picker: { width: 112 },
})
