import { StyleSheet } from 'react-native'
import { named, Trans } from '../../i18n/Trans'
import { clipText } from '../../text/clipText'
import { theme } from '../kit/theme'
import { space } from '../kit/tokens'
import { typography } from '../kit/typography'
import { Text } from '../widgets/Text'

const MAX_NAME_LENGTH = 80

/** A line that begins with Hebrew or Arabic would stand at the far end, away from the writer's picture. */
const keepAtStart = (name: string): string =>
  /[\u0590-\u08ff]/.test(name) ? `\u200e${name}\u200e` : name

interface AuthorTextProps {
  name: string
  /** As it is shown. Nothing when it isn't known. */
  createdAt?: string | null
}

/** Who said something, and when. */
export function AuthorText({ name, createdAt }: AuthorTextProps) {
  const userName = keepAtStart(clipText(name, MAX_NAME_LENGTH))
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
  text: {
    ...typography.caption,
    flex: 1,
    // Without it, a name that is a long address pushes the buttons beside it out of the screen.
    minWidth: 0,
    paddingVertical: space.line,
    color: theme.colors.quiet,
  },
  name: { fontSize: typography.caption.fontSize, fontWeight: 'bold' },
})
