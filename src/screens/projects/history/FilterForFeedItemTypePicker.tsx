import { useTranslation } from '../../../i18n/useTranslation'
import { FeedItemTypePicker } from './FeedItemTypePicker'
import { SentenceRow } from './SentenceRow'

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
    <SentenceRow label={label}>
      <FeedItemTypePicker
        label={label}
        selectedValues={selectedFeedItemTypes}
        onChange={onValueChange}
      />
    </SentenceRow>
  )
}
