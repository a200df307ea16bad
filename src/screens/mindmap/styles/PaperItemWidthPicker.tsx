import { useTranslation } from '../../../i18n/useTranslation'
import { SizeButtons } from './SizeButtons'

interface PaperItemWidthPickerProps {
  paperItemNodeWidth: string | null | undefined
  onChangeWidth: (width: string) => void
  disabled?: boolean
}

/** Chooses how wide the central idea is drawn. */
export function PaperItemWidthPicker({
  paperItemNodeWidth,
  onChangeWidth,
  disabled,
}: PaperItemWidthPickerProps) {
  const { t } = useTranslation()
  const sizes = { 'small-w': t('SMALL'), 'medium-w': t('MEDIUM'), 'large-w': t('LARGE') }
  return (
    <SizeButtons
      label={t('Width')}
      sizes={sizes}
      value={paperItemNodeWidth}
      onChange={onChangeWidth}
      disabled={disabled}
    />
  )
}
