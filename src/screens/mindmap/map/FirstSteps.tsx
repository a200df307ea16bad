import { StyleSheet, Text, useWindowDimensions, View } from 'react-native'
import { useTranslation } from '../../../i18n/useTranslation'
import type { PaperItemModel } from '../../../models/maps/PaperItemModel'
import type { PaperModel } from '../../../models/maps/PaperModel'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import { useEntityValue } from '../../../ui/base/useEntityValue'
import { typography } from '../../../ui/kit/typography'

/** Tells what to do with a map that is still empty. */
export function FirstSteps({ idea, paper }: { idea: PaperItemModel; paper: PaperModel }) {
  const { t } = useTranslation()
  const entityManager = useEntityManager()
  const items = entityManager.getCollection('PAPER_ITEM')
  const isEmpty = useEntityValue(items, 'add remove', () => items.getChildren(idea.id).length === 0)
  const isDark = useEntityValue(paper, 'change:dark', () => paper.getDarkMode())
  const { height } = useWindowDimensions()
  if (!isEmpty) return null
  return (
    // On a phone held sideways there is less room under the central idea.
    <View style={[styles.hint, { bottom: Math.min(90, height / 4 - 64) }]}>
      <Text style={[typography.body1, styles.words, isDark && styles.onDark]}>
        {t('Tap the central idea to edit / add branches')}
      </Text>
    </View>
  )
}

const styles = StyleSheet.create({
  hint: {
    position: 'absolute',
    left: 32,
    right: 32,
    alignItems: 'center',
    pointerEvents: 'none',
  },
  words: { textAlign: 'center', color: '#3c3f43' },
  onDark: { color: '#fff' },
})
