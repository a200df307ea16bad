import { memo } from 'react'
import { StyleSheet, View } from 'react-native'

/** The gap between the rows of task lists. Lists draw theirs at each step of a scroll, with news of the rows. */
export const TaskListItemSeparator = memo(
  () => <View style={styles.gap} />,
  () => true,
)

const styles = StyleSheet.create({ gap: { height: 15 } })
