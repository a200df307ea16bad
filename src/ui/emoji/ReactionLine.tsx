import { StyleSheet, View } from 'react-native'
import { space } from '../kit/tokens'
import { Reactions, type ReactionsProps } from './Reactions'

interface ReactionLineProps
  extends Omit<ReactionsProps, 'hasUpdateReactionsPermission' | 'styles'> {
  mayReact: boolean
}

/** The line below what somebody wrote: who has reacted to it. */
export const ReactionLine = ({ mayReact, ...reactions }: ReactionLineProps) => (
  <View style={styles.line}>
    <Reactions
      {...reactions}
      hasUpdateReactionsPermission={mayReact}
      styles={{ reactionsContainer: styles.reactions }}
    />
  </View>
)

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', minHeight: 28, paddingTop: space.line },
  reactions: { flex: 1, rowGap: space.part, marginEnd: space.part },
})
