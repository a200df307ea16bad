import { useTranslation } from '../../../i18n/useTranslation'
import { FeedItemTypePicker } from './FeedItemTypePicker'
import { FilterRow } from './FilterRow'

interface FilterForFeedItemTypePickerProps {
  selectedFeedItemTypes: readonly string[]
  onValueChange: (kinds: readonly string[]) => void
}

export function FilterForFeedItemTypePicker({
  selectedFeedItemTypes,
  onValueChange,
}: FilterForFeedItemTypePickerProps) {
  const { t } = useTranslation()
  const label = t('Show')
  return (
    <FilterRow label={label}>
      <FeedItemTypePicker
        label={label}
        selectedValues={selectedFeedItemTypes}
        onChange={onValueChange}
      />
    </FilterRow>
  )
}
