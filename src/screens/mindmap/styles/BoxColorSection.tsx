import { useTranslation } from '../../../i18n/useTranslation'
import type { BranchRight } from '../../../ui/base/branchRights'
import * as changes from './branchStyleChanges'
import { PaperItemBoxStylePicker } from './PaperItemBoxStylePicker'
import { Section } from './Section'

interface BoxColorSectionProps {
  place: changes.StyledPlace
  /** Whether the user lacks one of these rights. */
  lacks: (...rights: BranchRight[]) => boolean
}

/** The colours of a branch's box. */
export function BoxColorSection({ place, lacks }: BoxColorSectionProps) {
  const { t } = useTranslation()
  const { item } = place
  return (
    <Section title={t('Color')}>
      <PaperItemBoxStylePicker
        paperItemFillStart={item.getFillStartColour()}
        paperItemFillEnd={item.getFillEndColour()}
        paperItemStroke={item.getStrokeColour()}
        onChangeBoxStyles={(style) => changes.changeBoxColours(place, style)}
        disabled={lacks(
          'update/fillStartColour',
          'update/fillEndColour',
          'update/textColour',
          'update/strokeColour',
        )}
      />
    </Section>
  )
}
