import { useState } from 'react'
import { useTranslation } from '../../../i18n/useTranslation'
import type { FilterState } from '../../../models/tasks/taskFilterState'
import type { ScreenProps } from '../../../shell/navigation/screenProps'
import { ScreenPage } from '../../../ui/page/ScreenPage'
import { Filters } from '../../../ui/taskFilters/Filters'
import { UrgencyList } from './UrgencyList'

/** The tasks of somebody by their urgency, from all boards. */
export function AllTasksUrgencyListScreen({ navigation }: ScreenProps<'AllTasksUrgencyList'>) {
  const { t } = useTranslation()
  const [filterState, setFilterState] = useState<FilterState>({})
  return (
    <ScreenPage
      title={t('Urgency Lists')}
      width="window"
      bar={{ leftAction: 'BACK', rightActions: ['CHAT', 'NOTIFICATIONS'] }}
    >
      <UrgencyList navigation={navigation} filterState={filterState} showUserPicker />
      <Filters
        initialFilterState={filterState}
        onFiltersChanged={setFilterState}
        showFilterByTaskUrgency={false}
      />
    </ScreenPage>
  )
}
