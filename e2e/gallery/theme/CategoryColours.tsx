/*
 * Draws a sample card for each category style, to compare its colours side by side. The styles
 * come from the group model and their colours from the theme registry, so the grid follows both
 * without a list of its own. Each card combines the header, open and completed text, and a
 * read-only notice.
 */
import { StyleSheet, Text, View } from 'react-native'
import { GroupModel } from '../../../src/models/boards/GroupModel'
import { WrapperIcon } from '../../../src/ui/icons/WrapperIcon'
import { getStyleColors } from '../../../src/ui/theme/ThemeRegistry'

/** A card of each category style, as tasks of that category look. */
export function CategoryColours() {
  // The style's value serves as the key and as the card's title.
  return (
    <View style={styles.grid}>
      {Object.values(GroupModel.Styles).map((style) => (
        <Card key={style} style={style} />
      ))}
    </View>
  )
}

function Card({ style }: { style: string }) {
  const { group, task, pillTask } = getStyleColors(style)
  // Two hex digits are appended as opacity: 66 is 102 of 255, or 40%, for the border, and 33 is
  // 20% for the notice. This works as long as uiFill is a six-digit hex colour.
  return (
    <View style={[styles.card, { borderColor: `${group.uiFill}66` }]}>
      <View style={[styles.head, { backgroundColor: task.fill }]}>
        <WrapperIcon name="visual_view" size={20} color={group.uiText} />
        <Text style={[styles.title, { color: group.uiText }]}>{style}</Text>
      </View>
      <Text style={{ color: pillTask.text }}>An open task</Text>
      <Text
        style={[
          styles.done,
          {
            color: pillTask.textCompleted,
            textDecorationColor: pillTask.tagLabelTextStrikethrough,
          },
        ]}
      >
        A completed task
      </Text>
      <View style={[styles.notice, { backgroundColor: `${group.uiFill}33` }]}>
        <WrapperIcon name="locked" size={20} color={group.uiDetail} />
        <Text style={{ color: group.uiDetail }}>Read only</Text>
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: 12 },
  card: { width: 160, borderWidth: 2, borderRadius: 12, padding: 8, gap: 8 },
  head: { flexDirection: 'row', gap: 6, padding: 8, borderRadius: 8 },
  title: { fontWeight: '600' },
  done: { textDecorationLine: 'line-through' },
  notice: { flexDirection: 'row', alignItems: 'center', gap: 6, padding: 6, borderRadius: 6 },
})
