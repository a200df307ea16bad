import { StyleSheet, Text } from 'react-native'
import { useTranslation } from '../../../../i18n/useTranslation'
import type { PaperItemModel } from '../../../../models/maps/PaperItemModel'
import { useForceRender } from '../../../../ui/base/useForceRender'
import { Touchable } from '../../../../ui/kit/Touchable'
import { radius, space } from '../../../../ui/kit/tokens'
import { typography } from '../../../../ui/kit/typography'
import { useTheme } from '../../../../ui/kit/useTheme'
import type { CategoryBorder } from '../../branch/category/CategoryBorderPicker'
import type { PaperItemCategoriesDialogProps } from './PaperItemCategoriesDialog'

interface PaperItemCategoryListItemProps
  extends Pick<PaperItemCategoriesDialogProps, 'onPressCategory'> {
  category: PaperItemModel
}

/** A category in its own colours, but for its name: not all of them could be read. */
export function PaperItemCategoryListItem({
  category,
  onPressCategory,
}: PaperItemCategoryListItemProps) {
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
  row: {
    minHeight: 48,
    justifyContent: 'center',
    paddingHorizontal: space.edge,
    borderWidth: 1,
    borderRadius: radius.field,
  },
})
