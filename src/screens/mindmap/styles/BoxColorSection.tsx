import { useTranslation } from '../../../i18n/useTranslation'
import * as changes from './branchStyleChanges'
import { PaperItemBoxStylePicker } from './ColourPickers'
import { Section } from './Section'

/** The colours of a branch's box. */
export function BoxColorSection({ place }: { place: changes.StyledPlace }) {
  const { t } = useTranslation()
  const { item } = place
  return (
    <Section title={t('Color')} isFolded={item.getType() === 'relationship'}>
      <PaperItemBoxStylePicker
        paperItemFillStart={item.getFillStartColour()}
        paperItemFillEnd={item.getFillEndColour()}
        paperItemStroke={item.getStrokeColour()}
        onChangeBoxStyles={(style) => changes.changeBoxColours(place, style)}
        disabled={changes.isLocked(
          place,
          'update/fillStartColour',
          'update/fillEndColour',
          'update/textColour',
          'update/strokeColour',
        )}
      />
    </Section>
  )
}
