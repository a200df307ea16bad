import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { useShortDate } from '../base/useShortDate'
import { AuthorText } from '../comments/AuthorText'
import { AddReactionButton } from '../emoji/AddReactionButton'
import { space } from '../kit/tokens'

interface AuthorLineProps {
  name: string
  /** Nothing when it isn't known. */
  time?: string | null
  style?: StyleProp<ViewStyle>
  /** Without it, there is no button for reactions. */
  onAddReactionPress?: () => void
}

/** Stands below what somebody did or wrote: who it was and when, and the way to react. */
export function AuthorLine({ name, time, style, onAddReactionPress }: AuthorLineProps) {
  const createdAt = useShortDate(time)
  return (
    <View style={[styles.line, style]}>
      <AuthorText name={name} createdAt={createdAt} />
      {onAddReactionPress && <AddReactionButton onButtonPress={onAddReactionPress} />}
    </View>
  )
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: space.part },
})
