/*
 * Offers four heights as buttons and marks the branch's present one; the choice goes to the
 * caller, and nothing is kept here.
 */
import { useTranslation } from '../../../i18n/useTranslation'
import { SizeButtons } from './SizeButtons'

interface PaperItemHeightPickerProps {
  paperItemNodeHeight: string | null | undefined
  onChangeHeight: (height: string) => void
  disabled?: boolean
}

/** Chooses how high a branch is drawn. */
export function PaperItemHeightPicker({
  paperItemNodeHeight,
  onChangeHeight,
  disabled,
}: PaperItemHeightPickerProps) {
  const { t } = useTranslation()
  // The keys are the values that a branch stores, so they must stay as they are; only the words
  // are translated.
  const sizes = {
    'auto-h': t('AUTO'),
    'small-h': t('SMALL'),
    'medium-h': t('MEDIUM'),
    'large-h': t('LARGE'),
  }
  return (
    <SizeButtons
      label={t('Height')}
      sizes={sizes}
      value={paperItemNodeHeight}
      onChange={onChangeHeight}
      disabled={disabled}
    />
  )
}
