import { useTranslation } from '../../../i18n/useTranslation'
import { ChoiceGrid } from './ChoiceGrid'
import { ConnectorPicture } from './ConnectorPicture'
import { type Connector, connectorOptions, getConnectorShapeIndex } from './connectorOptions'

type Value = string | null | undefined

interface PaperItemConnectorPickerProps {
  paperItemArrowStartStyle: Value
  paperItemArrowEndStyle: Value
  paperItemEdgeShape: Value
  paperItemEdgeStyle: Value
  onChangeConnector: (connector: Connector) => void
  disabled?: boolean
}

/** Chooses how the line to a branch is drawn. */
export function PaperItemConnectorPicker({
  paperItemArrowStartStyle: start,
  paperItemArrowEndStyle: end,
  paperItemEdgeShape: shape,
  paperItemEdgeStyle: middle,
  onChangeConnector,
  disabled,
}: PaperItemConnectorPickerProps) {
  const { t } = useTranslation()
  return (
    <ChoiceGrid
      label={t('Connector')}
      options={connectorOptions}
      chosen={getConnectorShapeIndex({ start, middle, end, shape })}
      getLabel={(number) => t('Connector {{number}}', { number })}
      draw={(line, isChosen) => <ConnectorPicture line={line} isChosen={isChosen} />}
      onChoose={onChangeConnector}
      disabled={disabled}
    />
  )
}
