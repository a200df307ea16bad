import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { space } from '../kit/tokens'
import { AddReactionButton } from './AddReactionButton'
import { Reactions, type ReactionsProps } from './Reactions'

interface ReactionLineProps
  extends Omit<ReactionsProps, 'hasUpdateReactionsPermission' | 'styles'> {
  mayReact: boolean
  /** Without it, there is no button that adds one. */
  onAddReactionPress?: () => void
  /** What else can be done. */
  children?: ReactNode
}

/** The line below what somebody wrote: who has reacted to it, and the way to react. */
export function ReactionLine({
  mayReact,
  onAddReactionPress,
  children,
  ...reactions
}: ReactionLineProps) {
  return (
    <View style={styles.line}>
      <Reactions
        // It doesn't follow the right.
        key={String(mayReact)}
        {...reactions}
        hasUpdateReactionsPermission={mayReact}
        styles={{ reactionsContainer: styles.reactions }}
      />
      {mayReact && onAddReactionPress && <AddReactionButton onButtonPress={onAddReactionPress} />}
      {children}
    </View>
  )
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', minHeight: 28, paddingTop: space.line },
  reactions: { flex: 1, rowGap: space.part, marginEnd: space.part },
})
