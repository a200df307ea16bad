import { useCallback, useEffect, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { getEntityRoute } from '../../app/routes/entityRoutes'
import { useTranslation } from '../../i18n/useTranslation'
import type { TaskZone } from '../../models/tasks/taskAttributes'
import type { FilterState } from '../../models/tasks/taskFilterState'
import type { ScreenProps } from '../../shell/navigation/screenProps'
import { useEntityManager } from '../../ui/base/useEntityManager'
import { Board } from '../../ui/board/Board'
import { type BoardRow, SORT_TYPES } from '../../ui/board/boardTypes'
import { FloatingActions } from '../../ui/buttons/FloatingActions'
import { Inert } from '../../ui/kit/Inert'
import { useHelpGuide } from '../../ui/onboarding/useHelpGuide'
import { ScreenPage } from '../../ui/page/ScreenPage'
import { Filters } from '../../ui/taskFilters/Filters'
import { ActionZoneImportModal } from './ActionZoneImportModal'
import { dropInZone } from './dropInZone'
import { NewPlannerTask } from './NewPlannerTask'
import { PlannerGuide, SEEN_ACTION_ZONE_ONBOARDING_KEY } from './PlannerGuide'
import { usePlannerBoard } from './usePlannerBoard'

/** What the user wants to do now, next and soon, from all boards. */
export function AllTasksActionZoneScreen({
  navigation,
  params,
}: ScreenProps<'AllTasksActionZone'>) {
  const { t } = useTranslation()
  const entityManager = useEntityManager()
  const { hasSeenGuide, guideAction } = useHelpGuide(SEEN_ACTION_ZONE_ONBOARDING_KEY)
  const [filterState, setFilterState] = useState<FilterState>({})
  const boardRepository = usePlannerBoard(filterState)
  /** That of the column in view. */
  const zone = useRef<TaskZone>('NOW')
  const [newTaskZone, setNewTaskZone] = useState<TaskZone | null>(null)
  const [isImporting, setIsImporting] = useState(false)
  const closeImport = useCallback(() => setIsImporting(false), [])
  const toggleTaskCreate = (value: string | null) => setNewTaskZone(value as TaskZone | null)

  useEffect(() => {
    if (!params.new) return
    navigation.setParams({ new: false })
    setNewTaskZone(zone.current)
  }, [params.new, navigation])

  const openTask = ({ task }: BoardRow) => {
    if (task) navigation.navigate(getEntityRoute('Task', task.id))
  }
  return (
    <View style={styles.screen}>
      <ScreenPage
        title={t('My Planner')}
        width="window"
        bar={{
          leftAction: 'BACK',
          rightActions: ['CHAT', 'NOTIFICATIONS', guideAction],
        }}
      >
        <Inert isInert={!hasSeenGuide} style={styles.screen}>
          <Board
            boardRepository={boardRepository}
            sortBy={SORT_TYPES.ZONE}
            onItemPress={openTask}
            onDragEnd={(event) => dropInZone(event, { entityManager, navigation, t })}
            onScrollEnd={(column) => {
              if (column?.zone) zone.current = column.zone
            }}
            toggleTaskCreate={toggleTaskCreate}
            showPagination
            showTaskBreadcrumb
            showTaskZone={false}
          />
          <Filters initialFilterState={filterState} onFiltersChanged={setFilterState} />
          <FloatingActions
            label={t('Add tasks')}
            actions={[
              { label: t('Unplanned'), icon: 'magnify', onPress: () => setIsImporting(true) },
              { label: t('New Task'), icon: 'check', onPress: () => setNewTaskZone(zone.current) },
            ]}
          />
        </Inert>
      </ScreenPage>
      <NewPlannerTask zone={newTaskZone} onClose={() => setNewTaskZone(null)} />
      {isImporting && <ActionZoneImportModal isVisible onClose={closeImport} />}
      {!hasSeenGuide && <PlannerGuide />}
    </View>
  )
}

const styles = StyleSheet.create({ screen: { flex: 1 } })
