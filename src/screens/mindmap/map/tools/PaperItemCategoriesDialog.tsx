import { useCallback } from 'react'
import { type GestureResponderEvent, StyleSheet, Text, View } from 'react-native'
import type { EntityManager } from '../../../../entities/EntityManager'
import { sortByKey } from '../../../../entities/sortByKey'
import { Trans } from '../../../../i18n/Trans'
import { useTranslation } from '../../../../i18n/useTranslation'
import type { PaperItemModel } from '../../../../models/maps/PaperItemModel'
import type { PaperModel } from '../../../../models/maps/PaperModel'
import { useForceRender } from '../../../../ui/base/useForceRender'
import { useLiveRows } from '../../../../ui/base/useLiveList'
import { FontIcon } from '../../../../ui/icons/FontIcon'
import { Dialog } from '../../../../ui/kit/Dialog'
import { DialogActions } from '../../../../ui/kit/DialogActions'
import { DialogContent } from '../../../../ui/kit/DialogContent'
import { Divider } from '../../../../ui/kit/Divider'
import { MaterialIcon } from '../../../../ui/kit/MaterialIcon'
import { Touchable } from '../../../../ui/kit/Touchable'
import { radius, space } from '../../../../ui/kit/tokens'
import { typography } from '../../../../ui/kit/typography'
import { useTheme } from '../../../../ui/kit/useTheme'
import type { CategoryBorder } from '../../branch/category/CategoryBorderPicker'
import { listCategories } from './selectedItems'

interface PaperItemCategoriesDialogProps {
  paper: PaperModel
  isVisible: boolean
  onClose: () => void
  onPressCategory: (event: GestureResponderEvent, categoryId: string) => void
}

/** The categories of a map, each of which can be opened. */
export function PaperItemCategoriesDialog({
  paper,
  isVisible,
  onClose,
  onPressCategory,
}: PaperItemCategoriesDialogProps) {
  const { t } = useTranslation()
  return (
    <Dialog isVisible={isVisible} onClose={onClose} title={t('Categories')}>
      <Divider />
      <DialogContent style={styles.list}>
        <Categories paper={paper} onPressCategory={onPressCategory} />
      </DialogContent>
      <DialogActions hasDivider actions={[{ id: 'close', label: t('Close'), onPress: onClose }]} />
    </Dialog>
  )
}

const TYPES = ['PAPER_ITEM'] as const

/** Capitals come before small letters, and of equal names the older one. */
const sortByText = (paper: PaperModel, entityManager: EntityManager) =>
  sortByKey(listCategories(paper, entityManager), (category) => category.getText())

function Categories({
  paper,
  onPressCategory,
}: Pick<PaperItemCategoriesDialogProps, 'paper' | 'onPressCategory'>) {
  const read = useCallback(
    (entityManager: EntityManager) => sortByText(paper, entityManager),
    [paper],
  )
  const categories = useLiveRows(TYPES, read)
  if (categories.length === 0) return <NoCategories />
  return categories.map((category) => (
    <PaperItemCategoryListItem
      key={category.id}
      category={category}
      onPressCategory={onPressCategory}
    />
  ))
}

function NoCategories() {
  const { t } = useTranslation()
  const { colors } = useTheme()
  const text = [typography.body1, styles.text, { color: colors.onSurface }]
  return (
    <View style={styles.empty}>
      <Text style={text}>{t('This map has no categories')}</Text>
      <Text style={text}>
        <Trans>
          {'To add a new category, '}
          {'tap the '}
          <MaterialIcon name="checkbox-multiple-marked-outline" size={20} color={colors.primary} />
          {' button to enter multi-select mode. '}
          {'Choose two or more branches, then tap the '}
          <FontIcon name="visual_view" size={20} color={colors.primary} />
          {' button in the toolbar.'}
        </Trans>
      </Text>
    </View>
  )
}

interface PaperItemCategoryListItemProps
  extends Pick<PaperItemCategoriesDialogProps, 'onPressCategory'> {
  category: PaperItemModel
}

/** A category in its own colours, but for its name: not all of them could be read. */
function PaperItemCategoryListItem({ category, onPressCategory }: PaperItemCategoryListItemProps) {
  const { t } = useTranslation()
  const { colors } = useTheme()
  useForceRender(category, 'change styleChanged')
  const stroke = category.getStrokeColour() ?? colors.edge
  const look = {
    borderColor: stroke,
    borderStyle: (category.getEdgeStyle() as CategoryBorder | null) ?? 'dashed',
    backgroundColor: category.getFillStartColour() ?? 'transparent',
  }
  return (
    <Touchable
      rippleColor={stroke}
      onPress={(event) => onPressCategory(event, category.id)}
      style={[styles.row, look]}
    >
      <Text numberOfLines={1} style={[typography.body1, { color: colors.onSurface }]}>
        {category.getText() || t('New Category')}
      </Text>
    </Touchable>
  )
}

const styles = StyleSheet.create({
  list: { gap: space.part },
  empty: { gap: space.edge, paddingVertical: space.part },
  text: { textAlign: 'center' },
  row: {
    minHeight: 48,
    justifyContent: 'center',
    paddingHorizontal: space.edge,
    borderWidth: 1,
    borderRadius: radius.field,
  },
})
