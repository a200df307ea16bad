import { type GestureResponderEvent, Pressable, StyleSheet, Text } from 'react-native'
import { getPath } from '../../../models/maps/branchTree'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import { useEntityValue } from '../../../ui/base/useEntityValue'
import { hideTooltip, showTooltip } from '../../../ui/kit/messages/tooltip'
import { typography } from '../../../ui/kit/typography'
import { useTheme } from '../../../ui/kit/useTheme'
import type { BranchPlace } from './useBranch'

const SEPARATOR = ' / '

/** Texts may hold whatever people type, but no such character. */
const END = '\u0000'

/** The way from the central idea to the item, in one line. A long press shows all of it. */
export function PaperItemBreadcrumb({ item }: Pick<BranchPlace, 'item'>) {
  const { colors } = useTheme()
  const entityManager = useEntityManager()
  const items = entityManager.getCollection('PAPER_ITEM')
  const path = useEntityValue(items, 'add remove change', () =>
    getPath(item, entityManager)
      .map((each) => each.getText().replaceAll('\n', ' '))
      .join(END),
  )
  const texts = path.split(END)
  const text = texts.join(SEPARATOR)
  const show = ({ nativeEvent }: GestureResponderEvent) => {
    const { pageX: x = 0, pageY: y = 0 } = nativeEvent.touches?.[0] ?? nativeEvent
    if (text) showTooltip({ id: item.id, text, x, y })
  }
  return (
    <Pressable
      role="navigation"
      onLongPress={show}
      onPressOut={() => hideTooltip(item.id)}
      style={[styles.bar, { backgroundColor: colors.surface, borderTopColor: colors.line }]}
    >
      <Text numberOfLines={1} style={[typography.body2, styles.text, { color: colors.onSurface }]}>
        {texts.map((each, place) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: several may have the same words
          <Text key={place}>
            {place > 0 && <Text style={{ color: colors.edge }}>{SEPARATOR}</Text>}
            {each}
          </Text>
        ))}
      </Text>
    </Pressable>
  )
}

const styles = StyleSheet.create({
  bar: {
    justifyContent: 'center',
    minHeight: 36,
    paddingHorizontal: 16,
    borderTopWidth: StyleSheet.hairlineWidth,
  },
  text: { textAlign: 'center' },
})
