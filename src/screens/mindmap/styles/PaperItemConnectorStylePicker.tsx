/*
 * Shows the line colours on offer as swatches and marks the one that fits the branch. It keeps no
 * state: getConnectorStyleIndex looks up the start and end colour as a pair in connectorStyles,
 * and a press gives the caller the whole style, so both colours change together.
 */
import { useTranslation } from '../../../i18n/useTranslation'
import { type ConnectorStyle, connectorStyles, getConnectorStyleIndex } from './connectorStyles'
import { SwatchGrid } from './SwatchGrid'

interface PaperItemConnectorStylePickerProps {
  paperItemEdgeStart: string | null | undefined
  paperItemEdgeEnd: string | null | undefined
  onChangeConnectorStyles: (style: ConnectorStyle) => void
  disabled?: boolean
}

/** Chooses the colours of the line to a branch. */
export function PaperItemConnectorStylePicker({
  paperItemEdgeStart: start,
  paperItemEdgeEnd: end,
  onChangeConnectorStyles,
  disabled,
}: PaperItemConnectorStylePickerProps) {
  const { t } = useTranslation()
  return (
    <SwatchGrid
      label={t('Connector Color')}
      options={connectorStyles}
      chosen={getConnectorStyleIndex({ start, end })}
      from="left"
      onChoose={onChangeConnectorStyles}
      disabled={disabled}
    />
  )
}
