/*
 * Asks how the central idea of an empty map should look, in a full-screen dialog with one tab for
 * shapes and one for stickers. useNewIdea settles once whether to ask; the dialog holds which tab
 * is open and passes the paper, the idea and the upload manager on to Choices, which draws a
 * single tab. A press hands the choice to branchStyleChanges at once, and the models' events then
 * draw the tab again, so no draft is kept. That is why "Close" and "Start" both do nothing but
 * call onClose.
 */
import { useRef, useState } from 'react'
import { ScrollView, StyleSheet } from 'react-native'
import { useTranslation } from '../../../i18n/useTranslation'
import type { PaperItemModel } from '../../../models/maps/PaperItemModel'
import type { PaperModel } from '../../../models/maps/PaperModel'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import { useForceRender } from '../../../ui/base/useForceRender'
import { FullScreenDialog } from '../../../ui/kit/FullScreenDialog'
import { TopBar } from '../../../ui/kit/TopBar'
import { column, space } from '../../../ui/kit/tokens'
import { TabView } from '../../../ui/pager/TabView'
import { hasBranchRight } from '../../../ui/rights/branchRights'
import { PagerTabs, type PagerTabsHandle } from '../../../ui/sortable/PagerTabs'
import { Tab } from '../../../ui/sortable/Tab'
import type { UploadManager } from '../../../ui/upload/UploadManager'
import { BoxColorSection } from './BoxColorSection'
import * as changes from './branchStyleChanges'
import { CoverImageSection } from './CoverImageSection'
import { PaperItemShapePicker } from './PaperItemShapePicker'
import { PaperItemStickerPicker } from './PaperItemStickerPicker'
import { Section } from './Section'
import { PaperItemHeightPicker } from './SizePickers'

/** Whoever opens an empty map, and may write to it, is asked first how its central idea looks. */
export function useNewIdea(paper: PaperModel, idea: PaperItemModel) {
  const entityManager = useEntityManager()
  // The check is passed as a function, so it runs at the first render alone. A child added later,
  // or a right that is lost, does not change the answer while the screen stays mounted. All three
  // conditions must hold: the map is not archived, the idea has no children, and the user may
  // change its box shape.
  const [isAsking, setIsAsking] = useState(
    () =>
      !paper.isArchived() &&
      idea.getChildModels(entityManager).length === 0 &&
      hasBranchRight(idea, 'update/boxShape', entityManager),
  )
  // Closing lowers the flag for good, as nothing here raises it again. Asking anew takes a new
  // mount and another check.
  return { isAsking, close: () => setIsAsking(false) }
}

interface PaperInitialStyleDialogProps {
  paper: PaperModel
  /** The central idea. */
  paperItem: PaperItemModel
  uploadManager: UploadManager | undefined
  isVisible: boolean
  onClose: () => void
}

/**
 * The order here is that of the tabs in the bar and of the pages in the pager. "as const" keeps
 * the keys as literal types, from which TabKey becomes 'SHAPES' | 'STICKERS'. The titles are keys
 * for t and are translated where the bar is drawn.
 */
const tabs = [
  { key: 'SHAPES', title: 'Shapes' },
  { key: 'STICKERS', title: 'Stickers' },
] as const

type TabKey = (typeof tabs)[number]['key']

/** Gives the central idea of a new map its look. Each choice holds at once. */
export function PaperInitialStyleDialog({
  isVisible,
  onClose,
  ...idea
}: PaperInitialStyleDialogProps) {
  const { t } = useTranslation()
  const [active, setActive] = useState<TabKey>('SHAPES')
  // The pager passes its scroll offset to the bar through this handle, so the bar can follow a
  // swipe without a new render of the dialog for each step.
  const bar = useRef<PagerTabsHandle>(null)
  return (
    <FullScreenDialog
      isVisible={isVisible}
      onClose={onClose}
      label={t('Pick Central Idea')}
      isScrollable={false}
      isSafeToLeave
      toolbar={
        <TopBar
          label={t('Pick Central Idea')}
          leftIcon="close"
          leftLabel={t('Close')}
          onPressLeftIcon={onClose}
          rightActions={[{ key: 'start', label: t('Start'), show: 'always', onPress: onClose }]}
        />
      }
    >
      <PagerTabs ref={bar} invert activeKey={active} onPress={({ id }) => setActive(id as TabKey)}>
        {tabs.map(({ key, title }) => (
          <Tab key={key} id={key} label={t(title)} />
        ))}
      </PagerTabs>
      <TabView
        tabs={tabs}
        active={active}
        onChange={setActive}
        onScroll={(offset) => bar.current?.onScrollColumns(offset)}
        renderTab={(key) => <Choices tab={key} {...idea} />}
      />
    </FullScreenDialog>
  )
}

type ChoicesProps = Omit<PaperInitialStyleDialogProps, 'isVisible' | 'onClose'> & { tab: TabKey }

/**
 * Draws one tab. A sticker stands in place of the box, so while one is set the shapes tab marks no
 * shape and leaves out colours, cover image and height; the shapes themselves stay on offer.
 */
function Choices({ tab, paper, paperItem: item, uploadManager }: ChoicesProps) {
  const { t } = useTranslation()
  const entityManager = useEntityManager()
  // The item remains the same object when its attributes change, so React would see no new props.
  // These events are what makes a choice show up as marked.
  useForceRender(item, 'change styleChanged')
  // isLocked is asked anew at each render, so a change of rights has to cause one, or the pickers
  // would stay enabled or disabled as before.
  useForceRender(paper, 'change:permissions')
  const place = { item, paper, entityManager }
  // A missing sticker becomes null, since the sticker picker takes a string or null but not
  // undefined.
  const sticker = item.get('sticker') ?? null
  if (tab === 'STICKERS') {
    return (
      <ScrollView contentContainerStyle={styles.content}>
        <PaperItemStickerPicker
          paperItemSticker={sticker}
          onChangeSticker={(name) => changes.changeSticker(place, name, uploadManager)}
          disabled={changes.isLocked(place, 'update/sticker')}
        />
      </ScrollView>
    )
  }
  return (
    <ScrollView contentContainerStyle={styles.content}>
      <PaperItemShapePicker
        paperItemShape={sticker ? null : item.getBoxShape()}
        onChangeShape={(shape) => changes.changeShape(place, shape)}
        disabled={changes.isLocked(place, 'update/boxShape')}
      />
      {!sticker && (
        <>
          <BoxColorSection place={place} />
          <Section title={t('Cover Image')}>
            <CoverImageSection
              place={place}
              uploadManager={uploadManager}
              disabled={changes.isLocked(place, 'update/coverImage')}
            />
          </Section>
          <Section title={t('Height')}>
            <PaperItemHeightPicker
              paperItemNodeHeight={item.getNodeHeight()}
              onChangeHeight={(height) => changes.changeHeight(place, height)}
              disabled={changes.isLocked(place, 'update/nodeHeight')}
            />
          </Section>
        </>
      )}
    </ScrollView>
  )
}

const styles = StyleSheet.create({ content: { ...column.text, paddingBottom: space.alone } })
