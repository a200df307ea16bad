import { useEffect, useRef, useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { useTranslation } from '../../../../i18n/useTranslation'
import type { PaperItemModel } from '../../../../models/maps/PaperItemModel'
import { useEntityManager } from '../../../../ui/base/useEntityManager'
import { useEntityValue } from '../../../../ui/base/useEntityValue'
import { Button } from '../../../../ui/kit/Button'
import { Touchable } from '../../../../ui/kit/Touchable'
import { radius, space } from '../../../../ui/kit/tokens'
import { typography } from '../../../../ui/kit/typography'
import { useTheme } from '../../../../ui/kit/useTheme'
import { BarField } from '../BarField'
import { renameCategory } from './categoryChanges'

interface CategoryTextProps {
  category: PaperItemModel
  mayEdit: boolean
}

/** The name of a category, which a press turns into a field. */
export function CategoryText({ category, mayEdit }: CategoryTextProps) {
  const { t } = useTranslation()
  const { colors } = useTheme()
  const [isEditing, setIsEditing] = useState(false)
  const text = useEntityValue(category, 'change:text', () => category.getText())
  if (isEditing && mayEdit) {
    return <TextField category={category} onEnd={() => setIsEditing(false)} />
  }
  const words = (
    <Text selectable={!mayEdit} style={[typography.body1, { color: colors.onSurface }]}>
      {text}
    </Text>
  )
  if (!mayEdit) return <View style={styles.line}>{words}</View>
  return (
    <Touchable
      label={text || t('Text')}
      onPress={() => setIsEditing(true)}
      style={[styles.line, { backgroundColor: colors.tint }]}
    >
      {words}
    </Touchable>
  )
}

/** Keeps what has been typed however it is left, but not when it is cancelled. */
function TextField({ category, onEnd }: { category: PaperItemModel; onEnd: () => void }) {
  const { t } = useTranslation()
  const { colors } = useTheme()
  const entityManager = useEntityManager()
  const [typed, setTyped] = useState(category.getText())
  const save = useRef<(() => void) | null>(null)
  save.current = () => {
    if (entityManager.getCollection('PAPER_ITEM').get(category.id)) {
      renameCategory(category, typed, entityManager)
    }
  }
  const isCancelled = useRef(false)
  useEffect(
    () => () => {
      if (!isCancelled.current) save.current?.()
    },
    [],
  )
  const cancel = () => {
    isCancelled.current = true
    onEnd()
  }
  return (
    <View style={[styles.line, { backgroundColor: colors.tint }]}>
      <BarField
        id="category-text"
        aria-label={t('Text')}
        value={typed}
        onChangeText={setTyped}
        onBlur={onEnd}
        onSubmitEditing={onEnd}
        returnKeyType="done"
        onCancel={cancel}
        actions={<Button label={t('Save')} onPress={onEnd} />}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  line: {
    minHeight: 56,
    justifyContent: 'center',
    marginHorizontal: space.part,
    paddingHorizontal: space.part,
    borderRadius: radius.field,
  },
})
