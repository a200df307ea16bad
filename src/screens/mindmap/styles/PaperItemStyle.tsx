/*
 * Lays out the sections that style a branch, a central idea or a line between two branches, below
 * a preview whose text can be edited. Which sections appear depends on the item's type, on its
 * sticker and on whether it refers to another entity. Values are read from the models at each
 * render, and the pickers write back through branchStyleChanges. The models' events then cause the
 * next render, so the tab holds no state of its own.
 */
import { ScrollView, StyleSheet } from 'react-native'
import { useTranslation } from '../../../i18n/useTranslation'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import { useForceRender } from '../../../ui/base/useForceRender'
import { column, space } from '../../../ui/kit/tokens'
import type { BranchTabProps } from '../branch/branchTabs'
import { BoxColorSection } from './BoxColorSection'
import { BranchPreview } from './BranchPreview'
import * as changes from './branchStyleChanges'
import { ConnectorSections } from './ConnectorSections'
import { CoverImageSection } from './CoverImageSection'
import { PaperItemShapePicker } from './PaperItemShapePicker'
import { PaperItemStickerPicker } from './PaperItemStickerPicker'
import { Section } from './Section'
import { PaperItemHeightPicker, PaperItemWidthPicker } from './SizePickers'

/** How a branch, the central idea or the line between two branches looks on its map. */
export function PaperItemStyle(props: BranchTabProps) {
  const { item, paper, navigation, screenProps, isRenaming = false } = props
  const { uploadManager } = screenProps
  const { t } = useTranslation()
  const entityManager = useEntityManager()
  // The models change in place, so without these events the sections would keep showing old
  // values.
  useForceRender(item, 'change styleChanged')
  // Permissions decide what is locked. The theme matters too, as "no box" is offered only for
  // nodes of a map with an organic theme, and switching the theme must add or remove that button.
  useForceRender(paper, 'change:permissions change:themeId')
  // The three things that the sections and the functions of branchStyleChanges need together: what
  // is styled, on which map, and where its data is found.
  const place = { item, paper, entityManager }
  const isMainIdea = item.isMainIdea()
  // Maps show no box at the line between two branches: its own looks are in sight at once.
  const isLine = item.getType() === 'relationship'
  // A sticker replaces the box: no shape is marked while there is one, and the height picker is
  // left out.
  const sticker = item.get('sticker') ?? null
  // Some cases traced: a plain branch has the height picker under the title "Size" and no width. A
  // central idea has "Height" and "Width"; with a sticker just the width picker remains, now
  // called "Size". An item that refers to another entity loses shape and cover image but keeps its
  // size. Taps are "handled" so that a press on a choice counts while the keyboard is open,
  // instead of just closing it.
  return (
    <ScrollView
      keyboardShouldPersistTaps="handled"
      automaticallyAdjustKeyboardInsets
      contentContainerStyle={styles.content}
    >
      <BranchPreview
        place={place}
        mayEditText={!changes.isLocked(place, 'update/text')}
        isRenaming={isRenaming}
        navigation={navigation}
      />
      {isMainIdea && (
        <Section title={t('Sticker')}>
          <PaperItemStickerPicker
            paperItemSticker={sticker}
            onChangeSticker={(name) => changes.changeSticker(place, name, uploadManager)}
            disabled={changes.isLocked(place, 'update/sticker')}
          />
        </Section>
      )}
      {!item.hasReferencedEntity() && (
        <Section title={t('Shape')} isFolded={isLine}>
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
        <Section title={t('Cover Image')} isFolded={isLine}>
          <CoverImageSection
            place={place}
            uploadManager={uploadManager}
            disabled={changes.isLocked(place, 'update/coverImage')}
          />
        </Section>
      )}
      {!isMainIdea && <ConnectorSections place={place} />}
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
