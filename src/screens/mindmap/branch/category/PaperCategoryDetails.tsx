import { ScrollView, StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { useTranslation } from '../../../../i18n/useTranslation'
import { useEntityManager } from '../../../../ui/base/useEntityManager'
import { useForceRender } from '../../../../ui/base/useForceRender'
import { Divider } from '../../../../ui/kit/Divider'
import { ExpandingItem } from '../../../../ui/kit/ExpandingItem'
import { ListHeader } from '../../../../ui/kit/ListHeader'
import { column, space } from '../../../../ui/kit/tokens'
import { type BranchRight, hasBranchRight } from '../../../../ui/rights/branchRights'
import type { BranchPlace } from '../useBranch'
import { type CategoryBorder, CategoryBorderPicker } from './CategoryBorderPicker'
import { CategoryText } from './CategoryText'
import { setCategoryBorder, setCategoryColours } from './categoryChanges'
import { PaperCategoryStylePicker } from './PaperCategoryStylePicker'

const COLOUR_RIGHTS: readonly BranchRight[] = [
  'update/fillStartColour',
  'update/fillEndColour',
  'update/strokeColour',
]

/** The name and the look of a category. */
export function PaperCategoryDetails({ item, paper }: BranchPlace) {
  const { t } = useTranslation()
  const entityManager = useEntityManager()
  const { bottom } = useSafeAreaInsets()
  useForceRender(item)
  useForceRender(paper, 'change:permissions')
  const may = (right: BranchRight) => hasBranchRight(item, right, entityManager)
  const colours = {
    start: item.get('fillStartColour') ?? '',
    end: item.get('fillEndColour') ?? '',
    stroke: item.get('strokeColour') ?? '',
  }
  return (
    <ScrollView
      keyboardShouldPersistTaps="handled"
      automaticallyAdjustKeyboardInsets
      contentContainerStyle={[column.text, { paddingBottom: space.group + bottom }]}
    >
      <ListHeader title={t('Text')} />
      <CategoryText category={item} mayEdit={may('update/text')} />
      <ListHeader title={t('Styles')} />
      <ExpandingItem title={t('Border')} isInitiallyOpen>
        <View style={styles.picker}>
          <CategoryBorderPicker
            value={(item.get('edgeStyle') as CategoryBorder | null) ?? 'dashed'}
            disabled={!may('update/edgeStyle')}
            onChangeBorder={(border) => setCategoryBorder(item, border, entityManager)}
          />
        </View>
      </ExpandingItem>
      <Divider />
      <ExpandingItem title={t('Style')} isInitiallyOpen>
        <View style={styles.picker}>
          <PaperCategoryStylePicker
            value={colours}
            disabled={!COLOUR_RIGHTS.every(may)}
            onChangeStyle={(style) => setCategoryColours(item, style, entityManager)}
          />
        </View>
      </ExpandingItem>
    </ScrollView>
  )
}

const styles = StyleSheet.create({ picker: { paddingHorizontal: space.edge } })
