import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { named, Trans } from '../../i18n/Trans'
import { clipText } from '../../text/clipText'
import { useShortDate } from '../base/useShortDate'
import { AddReactionButton } from '../emoji/AddReactionButton'
import { theme } from '../kit/theme'
import { space } from '../kit/tokens'
import { typography } from '../kit/typography'
import { Text } from '../widgets/Text'

interface AuthorLineProps {
  name: string
  /** Nothing when it isn't known. */
  time?: string | null
  style?: StyleProp<ViewStyle>
  /** Without it, there is no button for reactions. */
  onAddReactionPress?: () => void
}

const MAX_NAME_LENGTH = 80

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

interface AuthorTextProps {
  name: string
  /** As it is shown. Nothing when it isn't known. */
  createdAt?: string | null
}

/** Who said something, and when. */
export function AuthorText({ name, createdAt }: AuthorTextProps) {
  const userName = clipText(name, MAX_NAME_LENGTH)
  return (
    <Text style={styles.text}>
      {createdAt ? (
        <Trans>
          <Text style={styles.name}>{named({ userName })}</Text>
          {' - '}
          {named({ createdAt })}
        </Trans>
      ) : (
        <Text style={styles.name}>{userName}</Text>
      )}
    </Text>
  )
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: space.part },
  text: { ...typography.caption, flex: 1, paddingVertical: space.line, color: theme.colors.quiet },
  name: { fontSize: typography.caption.fontSize, fontWeight: 'bold' },
})
