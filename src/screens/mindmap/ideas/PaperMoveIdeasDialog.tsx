import { useCallback, useState } from 'react'
import { FlatList, type GestureResponderEvent, StyleSheet, Text, View } from 'react-native'
import type { EntityManager } from '../../../entities/EntityManager'
import { useTranslation } from '../../../i18n/useTranslation'
import type { PaperItemModel } from '../../../models/maps/PaperItemModel'
import type { PaperModel } from '../../../models/maps/PaperModel'
import { withBoundary } from '../../../ui/base/Boundary'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import { useForceRender } from '../../../ui/base/useForceRender'
import { useLiveRows } from '../../../ui/base/useLiveList'
import { SearchField } from '../../../ui/fields/SearchField'
import { useFoundCount } from '../../../ui/fields/useFoundCount'
import { Button } from '../../../ui/kit/Button'
import { Divider } from '../../../ui/kit/Divider'
import { FullScreenDialog } from '../../../ui/kit/FullScreenDialog'
import { hideTooltip, showTooltip } from '../../../ui/kit/messages/tooltip'
import { TopBarWrapper } from '../../../ui/kit/TopBarWrapper'
import { Touchable } from '../../../ui/kit/Touchable'
import { column, space } from '../../../ui/kit/tokens'
import { typography } from '../../../ui/kit/typography'
import { useTheme } from '../../../ui/kit/useTheme'
import { brokenRow } from '../../../ui/lists/brokenRow'
import { useListTop } from '../../../ui/lists/useListTop'
import { BKTopBar } from '../../../ui/topbar/BKTopBar'
import { NoBranchFound } from '../NoBranchFound'
import { listParents, moveIdeas } from './moveIdeas'

interface PaperMoveIdeasDialogProps {
  paper: PaperModel
  selectedItemIds: readonly string[]
  isVisible: boolean
  /** Only once all branches are there is it known where there is room. */
  isLoading: boolean
  onClose: (isCancelled: boolean) => void
}

/** Asks what the selected ideas are to hang on, and moves them there. */
export function PaperMoveIdeasDialog({ isVisible, ...choice }: PaperMoveIdeasDialogProps) {
  const { t } = useTranslation()
  return (
    <FullScreenDialog
      isVisible={isVisible}
      onClose={() => choice.onClose(true)}
      label={t('Move Ideas')}
      from="top"
      isScrollable={false}
    >
      <ParentChoice {...choice} />
    </FullScreenDialog>
  )
}

const TYPES = ['PAPER_ITEM'] as const

function ParentChoice({
  paper,
  selectedItemIds,
  isLoading,
  onClose,
}: Omit<PaperMoveIdeasDialogProps, 'isVisible'>) {
  const { t } = useTranslation()
  const entityManager = useEntityManager()
  const [searchTerm, setSearchTerm] = useState('')
  const [chosenId, setChosenId] = useState<string | null>(null)
  const read = useCallback(
    (store: EntityManager) => listParents(paper.id, searchTerm, store),
    [paper, searchTerm],
  )
  // What somebody else deletes can't be chosen any more: the ideas would go with it.
  const found = useLiveRows(TYPES, read)
  useFoundCount(searchTerm, found.length)
  const { key, onScroll } = useListTop(searchTerm)
  const search = (text: string) => {
    setSearchTerm(text)
    setChosenId(null)
  }
  const choose = (id: string) => {
    setChosenId(id === chosenId ? null : id)
  }
  const moveTo = (parent: PaperItemModel) => {
    moveIdeas(selectedItemIds, parent, { paper, entityManager })
    onClose(false)
  }
  return (
    <>
      <TopBarWrapper>
        <BKTopBar
          label={t('Move {{count}} Idea', { count: selectedItemIds.length })}
          leftIcon="close"
          onPressLeftIcon={() => onClose(true)}
        />
        <SearchField
          value={searchTerm}
          placeholder={t('Search branches...')}
          onChangeText={search}
        />
      </TopBarWrapper>
      <FlatList
        key={key}
        onScroll={onScroll}
        data={found}
        extraData={[chosenId, isLoading]}
        keyExtractor={({ id }) => id}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={[column.text, styles.list]}
        ItemSeparatorComponent={Divider}
        ListEmptyComponent={<NoBranchFound searchTerm={searchTerm.trim()} />}
        renderItem={({ item }) => (
          <ParentRow
            item={item}
            isChosen={item.id === chosenId}
            isLocked={isLoading}
            onPress={() => choose(item.id)}
            onMove={() => moveTo(item)}
          />
        )}
      />
    </>
  )
}

interface ParentRowProps {
  item: PaperItemModel
  isChosen: boolean
  isLocked: boolean
  onPress: () => void
  onMove: () => void
}

/** A branch and the way to it. A long press shows all of its words. */
function PlainParentRow({ item, isChosen, isLocked, onPress, onMove }: ParentRowProps) {
  const { t } = useTranslation()
  const { colors } = useTheme()
  const entityManager = useEntityManager()
  useForceRender(item, 'change:text change:parentId change:strokeColour')
  const path = item.getFormattedBreadcrumbText(entityManager, false)
  const showPath = ({ nativeEvent }: GestureResponderEvent) => {
    const { pageX: x = 0, pageY: y = 0 } = nativeEvent
    showTooltip({ id: item.id, text: item.getBreadcrumbText(entityManager, false), x, y })
  }
  return (
    <View style={[styles.row, isChosen && { backgroundColor: colors.tint }]}>
      <Touchable
        label={item.getText() || t('Branch')}
        aria-pressed={isChosen}
        onPress={onPress}
        onLongPress={showPath}
        onPressOut={() => hideTooltip(item.id)}
        style={styles.branch}
      >
        <Text numberOfLines={1} style={[typography.body1, { color: colors.onSurface }]}>
          {item.getText()}
        </Text>
        <Text numberOfLines={2} style={typography.body2}>
          {path.map(({ text, color }, place) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: several may have the same words
            <Text key={place} style={{ color: color ?? '#3c3f43' }}>
              {text}
            </Text>
          ))}
        </Text>
      </Touchable>
      {isChosen && <Button label={t('Move Here')} disabled={isLocked} onPress={onMove} />}
    </View>
  )
}

const ParentRow = withBoundary('parent branch', PlainParentRow, ({ item }) => item, brokenRow)

const styles = StyleSheet.create({
  list: { flexGrow: 1 },
  row: { flexDirection: 'row', alignItems: 'center' },
  branch: {
    flex: 1,
    justifyContent: 'center',
    minHeight: 64,
    paddingHorizontal: space.edge,
    paddingVertical: space.part,
  },
})
