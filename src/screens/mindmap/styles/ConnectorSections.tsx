import { useTranslation } from '../../../i18n/useTranslation'
import * as changes from './branchStyleChanges'
import { PaperItemConnectorStylePicker } from './ColourPickers'
import { PaperItemConnectorPicker } from './PaperItemConnectorPicker'
import { Section } from './Section'

/** How the line to a branch looks, or the one between two. */
export function ConnectorSections({ place }: { place: changes.StyledPlace }) {
  const { item } = place
  const { t } = useTranslation()
  return (
    <>
      <Section title={t('Connector')}>
        <PaperItemConnectorPicker
          paperItemArrowStartStyle={item.getArrowStartStyle()}
          paperItemArrowEndStyle={item.getArrowEndStyle()}
          paperItemEdgeShape={item.getEdgeShape()}
          paperItemEdgeStyle={item.getEdgeStyle()}
          onChangeConnector={(line) => changes.changeConnector(place, line)}
          disabled={changes.isLocked(
            place,
            'update/arrowStartStyle',
            'update/arrowEndStyle',
            'update/edgeShape',
            'update/edgeStyle',
          )}
        />
      </Section>
      <Section title={t('Connector Color')}>
        <PaperItemConnectorStylePicker
          paperItemEdgeStart={item.getEdgeStartColour()}
          paperItemEdgeEnd={item.getEdgeEndColour()}
          onChangeConnectorStyles={(style) => changes.changeConnectorColours(place, style)}
          disabled={changes.isLocked(place, 'update/edgeStartColour', 'update/edgeEndColour')}
        />
      </Section>
    </>
  )
}
