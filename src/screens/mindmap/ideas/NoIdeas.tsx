import { useTranslation } from '../../../i18n/useTranslation'
import { EmptyState } from '../../../ui/kit/EmptyState'
import type { Load } from '../../../ui/kit/useLoad'

interface NoIdeasProps {
  load: Load
  isFiltered: boolean
  onClearFilters: () => void
}

export function NoIdeas({ load, isFiltered, onClearFilters }: NoIdeasProps) {
  const { t } = useTranslation()
  if (isFiltered) {
    return (
      <EmptyState
        drawing="search"
        text={t('No results for the selected filters')}
        action={{ label: t('Clear Filters'), kind: 'text', onPress: onClearFilters }}
      />
    )
  }
  // An empty bank would say that there are no ideas.
  if (load.hasFailed) {
    return (
      <EmptyState
        drawing="offline"
        text={t('The Mind Map could not be loaded')}
        action={{
          label: t('Try again'),
          kind: 'outlined',
          isBusy: load.isLoading,
          onPress: load.onRetry,
        }}
      />
    )
  }
  return (
    <EmptyState
      drawing="mindMaps"
      text={t('Store unorganized ideas here before \n moving them on to your map')}
    />
  )
}
