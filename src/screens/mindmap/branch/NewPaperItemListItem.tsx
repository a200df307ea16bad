import { type RefObject, useEffect } from 'react'
import { StyleSheet, type TextInput, View } from 'react-native'
import { useTranslation } from '../../../i18n/useTranslation'
import type { MapSide } from '../../../models/maps/branchPlacement'
import type { PaperItemModel } from '../../../models/maps/PaperItemModel'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import { BranchLines } from '../../../ui/branches/BranchLines'
import { IconButton } from '../../../ui/kit/IconButton'
import type { Navigation } from '../../../ui/kit/screen/navigation'
import { radius } from '../../../ui/kit/tokens'
import { useTheme } from '../../../ui/kit/useTheme'
import { mayEditMap } from '../../../ui/rights/mapRights'
import { addBranch } from '../addBranch'
import { NewItemField } from '../NewItemField'

interface NewPaperItemListItemProps {
  parent: PaperItemModel
  side: MapSide
  navigation: Navigation
  onFocus: () => void
  onClose: () => void
  /** The field of the name. */
  ref: RefObject<TextInput | null>
}

/** The row in which children are typed, one after the other. */
export function NewPaperItemListItem({
  parent,
  side,
  navigation,
  onFocus,
  onClose,
  ref,
}: NewPaperItemListItemProps) {
  const { t } = useTranslation()
  const { colors } = useTheme()
  const entityManager = useEntityManager()
  useEffect(() => ref.current?.focus(), [ref])

  const add = (text: string): boolean => {
    const held = entityManager.getCollection('PAPER_ITEM').get(parent.id)
    const paper = held?.getPaper(entityManager)
    // The right may have gone while the text was typed.
    if (!paper || !mayEditMap(paper, 'paperItem/create', { entityManager, navigation, t }))
      return false
    addBranch(entityManager, parent, { text, side })
    return true
  }
  return (
    <View style={styles.row}>
      <BranchLines side={side} isLastItem isLastRightItem />
      <View
        style={[
          styles.box,
          side === 'left' ? styles.onLeft : styles.onRight,
          { backgroundColor: colors.surface, borderColor: colors.edge },
        ]}
      >
        <IconButton icon="close" label={t('Close')} color={colors.quiet} onPress={onClose} />
        <NewItemField
          ref={ref}
          id="new-branch"
          keepAs={`branch:${parent.id}`}
          label={t('Type to add a branch')}
          saveLabel={t('SAVE')}
          onAdd={add}
          onFocus={onFocus}
          onClose={onClose}
        />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  row: { paddingHorizontal: 24 },
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 48,
    paddingEnd: 12,
    borderWidth: 1,
    borderRadius: radius.field,
  },
  onLeft: { marginRight: 32 },
  onRight: { marginLeft: 32 },
})
