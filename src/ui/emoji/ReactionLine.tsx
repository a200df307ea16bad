import { StyleSheet, View } from 'react-native'
import { space } from '../kit/tokens'
import { ReactionsByRight, type ReactionsByRightProps } from './ReactionsByRight'

/** The line below what somebody wrote: who has reacted to it. */
export const ReactionLine = (reactions: Omit<ReactionsByRightProps, 'styles'>) => (
  <View style={styles.line}>
    <ReactionsByRight {...reactions} styles={{ reactionsContainer: styles.reactions }} />
  </View>
)

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', minHeight: 28, paddingTop: space.line },
  reactions: { flex: 1, rowGap: space.part, marginEnd: space.part },
})
