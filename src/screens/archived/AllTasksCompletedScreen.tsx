import { useState } from 'react'
import { useTranslation } from '../../i18n/useTranslation'
import type { FilterState } from '../../models/tasks/taskFilterState'
import type { ScreenProps } from '../../shell/navigation/screenProps'
import { useHelpGuide } from '../../ui/onboarding/useHelpGuide'
import { ScreenPage } from '../../ui/page/ScreenPage'
import { Filters } from '../../ui/taskFilters/Filters'
import { Completed, SEEN_COMPLETED_ONBOARDING_KEY } from './Completed'

/** What was archived on all boards, and on none. */
export function AllTasksCompletedScreen({ navigation }: ScreenProps<'AllTasksCompleted'>) {
  const { t } = useTranslation()
  const [filterState, setFilterState] = useState<FilterState>({})
  const { hasSeenGuide, guideAction } = useHelpGuide(SEEN_COMPLETED_ONBOARDING_KEY)
  return (
    <ScreenPage
      title={t('Archived')}
      width="window"
      bar={{
        leftAction: 'BACK',
        rightActions: ['CHAT', 'NOTIFICATIONS', guideAction],
      }}
    >
      <Completed navigation={navigation} filterState={filterState} showUserPicker />
      {hasSeenGuide && (
        <Filters
          initialFilterState={filterState}
          onFiltersChanged={setFilterState}
          showFilterByTaskStatus={false}
        />
      )}
    </ScreenPage>
  )
}
