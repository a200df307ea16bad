import { useTranslation } from '../../../i18n/useTranslation'
import { EmptyState } from '../../../ui/kit/EmptyState'

interface NoIdeasProps {
  isFiltered: boolean
  onClearFilters: () => void
}

export function NoIdeas({ isFiltered, onClearFilters }: NoIdeasProps) {
  const { t } = useTranslation()
  if (isFiltered) {
    return (
      <EmptyState
        drawing="search"
        text="No results for the selected filters"
        action={{ label: t('Clear Filters'), kind: 'text', onPress: onClearFilters }}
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
