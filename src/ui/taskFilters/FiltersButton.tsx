import { useTranslation } from '../../i18n/useTranslation'
import { FloatingActionButton } from '../buttons/FloatingActionButton'

interface FiltersButtonProps {
  numberOfFiltersApplied?: number
  onPress: () => void
}

const IN_EFFECT = '#22be51'

/** Tells by its colour and its name whether tasks are filtered. */
export function FiltersButton({ numberOfFiltersApplied: number = 0, onPress }: FiltersButtonProps) {
  const { t } = useTranslation()
  return (
    <FloatingActionButton
      label={number === 0 ? t('Filters') : t('Filters in effect: {{number}}', { number })}
      icon="filter"
      color={number === 0 ? null : IN_EFFECT}
      bottom={30}
      left={30}
      onPress={onPress}
    />
  )
}
