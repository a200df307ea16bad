import { StyleSheet } from 'react-native'
import { named, Trans } from '../../i18n/Trans'
import { clipText } from '../../text/clipText'
import { keepOrder } from '../../text/keepOrder'
import { theme } from '../kit/theme'
import { space } from '../kit/tokens'
import { typography } from '../kit/typography'
import { Text } from '../widgets/Text'

const MAX_NAME_LENGTH = 80

interface AuthorTextProps {
  name: string
  /** As it is shown. Nothing when it isn't known. */
  createdAt?: string | null
}

/** Who said something, and when. */
export function AuthorText({ name, createdAt }: AuthorTextProps) {
  const userName = keepOrder(clipText(name, MAX_NAME_LENGTH))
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
