/*
 * Shows the box colours on offer as swatches and marks the one that fits the branch. It keeps no
 * state: getBoxStyleIndex turns fill start, fill end and stroke together into a place in
 * boxStyles, and a press gives the caller the whole style, so the three colours change as a set.
 */
import { useTranslation } from '../../../i18n/useTranslation'
import { type BoxStyle, boxStyles, getBoxStyleIndex } from './boxStyles'
import { SwatchGrid } from './SwatchGrid'

type Colour = string | null | undefined

interface PaperItemBoxStylePickerProps {
  paperItemFillStart: Colour
  paperItemFillEnd: Colour
  paperItemStroke: Colour
  onChangeBoxStyles: (style: BoxStyle) => void
  disabled?: boolean
}

/** Chooses the colours of a branch's box. */
export function PaperItemBoxStylePicker({
  paperItemFillStart: start,
  paperItemFillEnd: end,
  paperItemStroke: stroke,
  onChangeBoxStyles,
  disabled,
}: PaperItemBoxStylePickerProps) {
  const { t } = useTranslation()
  return (
    <SwatchGrid
      label={t('Color')}
      options={boxStyles}
      chosen={getBoxStyleIndex({ start, end, stroke })}
      from="bottom"
      onChoose={onChangeBoxStyles}
      disabled={disabled}
    />
  )
}
