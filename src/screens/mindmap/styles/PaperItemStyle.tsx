import { ScrollView, StyleSheet } from 'react-native'
import { useTranslation } from '../../../i18n/useTranslation'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import { useForceRender } from '../../../ui/base/useForceRender'
import { column, space } from '../../../ui/kit/tokens'
import type { BranchTabProps } from '../branch/branchTabs'
import { BoxColorSection } from './BoxColorSection'
import { BranchPreview } from './BranchPreview'
import * as changes from './branchStyleChanges'
import { PaperItemConnectorStylePicker } from './ColourPickers'
import { CoverImageSection } from './CoverImageSection'
import { PaperItemConnectorPicker } from './PaperItemConnectorPicker'
import { PaperItemShapePicker } from './PaperItemShapePicker'
import { PaperItemStickerPicker } from './PaperItemStickerPicker'
import { Section } from './Section'
import { PaperItemHeightPicker, PaperItemWidthPicker } from './SizePickers'

/** How a branch, the central idea or a relationship looks on its map. */
export function PaperItemStyle({ item, paper, navigation, screenProps }: BranchTabProps) {
  const { t } = useTranslation()
  const entityManager = useEntityManager()
  useForceRender(item, 'change styleChanged')
  useForceRender(paper, 'change:permissions change:themeId')
  const place = { item, paper, entityManager }
  const isMainIdea = item.isMainIdea()
  const sticker = item.get('sticker') ?? null
  return (
    <ScrollView
      keyboardShouldPersistTaps="handled"
      automaticallyAdjustKeyboardInsets
      contentContainerStyle={styles.content}
    >
      <BranchPreview
        place={place}
        mayEditText={!changes.isLocked(place, 'update/text')}
        navigation={navigation}
      />
      {isMainIdea && (
        <Section title={t('Sticker')}>
          <PaperItemStickerPicker
            paperItemSticker={sticker}
            onChangeSticker={(name) => changes.changeSticker(place, name)}
            disabled={changes.isLocked(place, 'update/sticker')}
          />
        </Section>
      )}
      {!item.hasReferencedEntity() && (
        <Section title={t('Shape')}>
          <PaperItemShapePicker
            paperItemShape={sticker ? null : item.getBoxShape()}
            allowNone={paper.isOrganicTheme() && item.isNode()}
            onChangeShape={(shape) => changes.changeShape(place, shape)}
            disabled={changes.isLocked(place, 'update/boxShape')}
          />
        </Section>
      )}
      <BoxColorSection place={place} />
      {!item.hasReferencedEntity() && (
        <Section title={t('Cover Image')}>
          <CoverImageSection
            place={place}
            uploadManager={screenProps.uploadManager}
            disabled={changes.isLocked(place, 'update/coverImage')}
          />
        </Section>
      )}
      {!isMainIdea && (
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
      )}
      {!sticker && (
        <Section title={isMainIdea ? t('Height') : t('Size')}>
          <PaperItemHeightPicker
            paperItemNodeHeight={item.getNodeHeight()}
            onChangeHeight={(height) => changes.changeHeight(place, height)}
            disabled={changes.isLocked(place, 'update/nodeHeight')}
          />
        </Section>
      )}
      {isMainIdea && (
        <Section title={sticker ? t('Size') : t('Width')}>
          <PaperItemWidthPicker
            paperItemNodeWidth={item.getNodeWidth()}
            onChangeWidth={(width) => changes.changeWidth(place, width)}
            disabled={changes.isLocked(place, 'update/nodeWidth')}
          />
        </Section>
      )}
    </ScrollView>
  )
}

const styles = StyleSheet.create({
  content: { ...column.text, paddingBottom: space.alone },
})
