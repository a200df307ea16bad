import { useContext, useState } from 'react'
import { useTranslation } from '../../i18n/useTranslation'
import type { FilterState } from '../../models/tasks/taskFilterState'
import type { ScreenProps } from '../../shell/navigation/screenProps'
import { WrapperIcon } from '../../ui/icons/WrapperIcon'
import { OnboardingContext } from '../../ui/onboarding/OnboardingContext'
import { Page } from '../../ui/page/Page'
import { Filters } from '../../ui/taskFilters/Filters'
import { Completed, SEEN_COMPLETED_ONBOARDING_KEY } from './Completed'

/** What was archived on all boards, and on none. */
export function AllTasksCompletedScreen({ navigation }: ScreenProps<'AllTasksCompleted'>) {
  const { t } = useTranslation()
  const { seenInfoMessages, addShowOnboardingOverride } = useContext(OnboardingContext)
  const [filterState, setFilterState] = useState<FilterState>({})
  const hasSeenGuide = seenInfoMessages.includes(SEEN_COMPLETED_ONBOARDING_KEY)
  return (
    <Page
      title={t('Archived')}
      width="window"
      bar={{
        leftAction: 'BACK',
        rightActions: [
          'CHAT',
          'NOTIFICATIONS',
          {
            key: 'help',
            label: t('Open help guide'),
            leadingIcon: <WrapperIcon name="help" size={20} />,
            disabled: !hasSeenGuide,
            onPress: () => addShowOnboardingOverride(SEEN_COMPLETED_ONBOARDING_KEY),
            show: 'never',
          },
        ],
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
    </Page>
  )
}
