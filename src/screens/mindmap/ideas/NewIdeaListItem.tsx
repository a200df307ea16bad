import type { RefObject } from 'react'
import { StyleSheet, type TextInput, View } from 'react-native'
import { useTranslation } from '../../../i18n/useTranslation'
import type { PaperModel } from '../../../models/maps/PaperModel'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import { MaterialIcon } from '../../../ui/kit/MaterialIcon'
import { radius, space } from '../../../ui/kit/tokens'
import { useTheme } from '../../../ui/kit/useTheme'
import { NewItemField } from '../NewItemField'
import { addIdea } from './ideaBank'

interface NewIdeaListItemProps {
  paper: PaperModel
  /** The field has to be seen: it has the focus, or an idea has come above it. */
  onFocus: () => void
  ref: RefObject<TextInput | null>
}

/** The row in which ideas are typed, one after the other. */
export function NewIdeaListItem({ paper, onFocus, ref }: NewIdeaListItemProps) {
  const { t } = useTranslation()
  const { colors } = useTheme()
  const entityManager = useEntityManager()

  const add = (text: string): boolean => {
    if (text.trim()) addIdea(paper, text, entityManager)
    return true
  }
  return (
    <View style={[styles.box, { backgroundColor: colors.surface, borderColor: colors.edge }]}>
      <MaterialIcon name="plus" color={colors.quiet} />
      <NewItemField
        ref={ref}
        id="new-item-input"
        keepAs={`idea:${paper.id}`}
        autoFocus={false}
        label={t('New idea...')}
        saveLabel={t('Save')}
        onAdd={add}
        onFocus={onFocus}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.part,
    minHeight: 48,
    paddingHorizontal: space.inside,
    borderWidth: 1,
    borderRadius: radius.field,
  },
})
