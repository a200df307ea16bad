import { useCallback, useMemo, useRef, useState } from 'react'
import { type FlatList, StyleSheet, Text } from 'react-native'
import { named, Trans } from '../../i18n/Trans'
import { useTranslation } from '../../i18n/useTranslation'
import type { PlacedTask } from '../../models/tasks/LiveTaskList'
import type { TaskZone } from '../../models/tasks/taskAttributes'
import { useEntityManager } from '../../ui/base/useEntityManager'
import { useTaskList } from '../../ui/base/useTaskList'
import { Divider } from '../../ui/kit/Divider'
import { EmptyState } from '../../ui/kit/EmptyState'
import { TopBarWrapper } from '../../ui/kit/TopBarWrapper'
import { column, space } from '../../ui/kit/tokens'
import { MeasuredList } from '../../ui/lists/MeasuredList'
import { useListLoad } from '../../ui/lists/useListLoad'
import { FullScreenOverlayModal } from '../../ui/overlay/FullScreenOverlayModal'
import { type InOverlay, withOverlay } from '../../ui/overlay/withOverlay'
import { PageProgress } from '../../ui/page/PageProgress'
import { BKTopBar } from '../../ui/topbar/BKTopBar'
import { Loader } from '../../ui/widgets/Loader'
import { ActionZoneImportModalTask } from './ActionZoneImportModalTask'
import { ImportFilters } from './ImportFilters'
import {
  pickZone,
  placeUnplanned,
  planTasks,
  type UnplannedView,
  type ZonePicks,
} from './unplannedTasks'

/** The user's tasks that are in no zone of their planner, to put many of them there at once. */
export const ActionZoneImportModal = withOverlay(Import)

interface ImportProps extends InOverlay {
  isVisible?: boolean
  onClose?: () => void
}

const ALL: UnplannedView = { sortBy: null, projectId: null, searchTerm: '' }

const getId = ({ task }: PlacedTask) => task.id

function Import({ onClose, ...inOverlay }: ImportProps) {
  const { t } = useTranslation()
  const entityManager = useEntityManager()
  const [view, setView] = useState(ALL)
  const [zones, setZones] = useState<ZonePicks>(new Map())
  const { tasks, isLoading } = useUnplannedTasks(view)
  const list = useRef<FlatList<PlacedTask>>(null)

  const onChangeView = useCallback((part: Partial<UnplannedView>) => {
    setView((last) => ({ ...last, ...part }))
    if (part.searchTerm === undefined) list.current?.scrollToOffset({ offset: 0 })
  }, [])
  const onChangeZone = useCallback(
    (taskId: string, zone: TaskZone | null) => setZones((last) => pickZone(last, taskId, zone)),
    [],
  )
  const onPressDone = () =>
    // The press is drawn first.
    requestAnimationFrame(() => {
      planTasks(zones, entityManager)
      onClose?.()
    })
  const toolbar = () => (
    <TopBarWrapper>
      <BKTopBar
        label={t('Unplanned')}
        leftIcon="close"
        onPressLeftIcon={onClose}
        rightActions={[{ key: 'save', label: t('SAVE'), onPress: onPressDone, show: 'always' }]}
      />
      <ImportFilters view={view} onChange={onChangeView} />
    </TopBarWrapper>
  )
  return (
    <FullScreenOverlayModal {...inOverlay} onClose={onClose} renderToolbar={toolbar} noScrollView>
      <PageProgress isRunning={isLoading && tasks.length > 0} />
      <MeasuredList
        ref={list}
        data={tasks}
        keyExtractor={getId}
        renderItem={({ item: { task } }) => (
          <ActionZoneImportModalTask
            task={task}
            zone={zones.get(task.id)}
            onChangeZone={onChangeZone}
          />
        )}
        rowHeight={68}
        ItemSeparatorComponent={Divider}
        ListEmptyComponent={isLoading ? <Loader size="small" /> : <NoTasks view={view} />}
        windowSize={3}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.content}
      />
    </FullScreenOverlayModal>
  )
}

/** The tasks to choose from. The service is asked for those that the device lacks. */
function useUnplannedTasks({ sortBy, projectId, searchTerm }: UnplannedView) {
  const assignedUserId = useEntityManager().user?.id
  const query = { completedTasks: 'NONE', assignedUserId, includeTasksWithoutProjects: true }
  const { isLoading } = useListLoad({
    name: 'unplanned',
    ask: (api, done) => api.getAllTasks(query, done),
  })
  const choice = useMemo(
    () => placeUnplanned({ sortBy, projectId, searchTerm }),
    [sortBy, projectId, searchTerm],
  )
  return { tasks: useTaskList(choice), isLoading }
}

function NoTasks({ view: { projectId, searchTerm } }: { view: UnplannedView }) {
  const { t } = useTranslation()
  if (!searchTerm) {
    const text = projectId
      ? t('You have no unplanned tasks in the selected Task Board.')
      : t('You have no unplanned tasks.')
    return <EmptyState drawing="done" text={text} />
  }
  const text = projectId ? (
    <Text>
      <Trans>
        No tasks found for <Text style={styles.term}>{named({ searchTerm })}</Text> in the selected
        Task Board.
      </Trans>
    </Text>
  ) : (
    <Text>
      <Trans>
        No tasks found for <Text style={styles.term}>{named({ searchTerm })}</Text>.
      </Trans>
    </Text>
  )
  return <EmptyState drawing="search" text={text} />
}

const styles = StyleSheet.create({
  content: { ...column.text, flexGrow: 1, paddingBottom: space.group },
  term: { fontWeight: '700' },
})
