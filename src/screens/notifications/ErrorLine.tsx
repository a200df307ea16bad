import { StyleSheet, View } from 'react-native'
import type { TextKey } from '../../i18n/tables'
import { useTranslation } from '../../i18n/useTranslation'
import { FontIcon } from '../../ui/icons/FontIcon'
import { space } from '../../ui/kit/tokens'
import { typography } from '../../ui/kit/typography'
import { Text } from '../../ui/widgets/Text'
import type { CardProps } from './cardProps'

function getProblem({ notification, content: { failure } }: CardProps): TextKey | null {
  if (!failure) return null
  const isClosed = failure === 'NOT_FOUND' || failure === 'PERMISSION_DENIED'
  if (notification.isTypeProject()) {
    return isClosed
      ? 'You no longer have access to this Task Board'
      : 'The Task Board could not be loaded'
  }
  return isClosed ? 'You no longer have access to this task' : 'The task could not be loaded'
}

/** Why the card doesn't show what the notification is about. */
export function ErrorLine(card: CardProps) {
  const { t } = useTranslation()
  const problem = getProblem(card)
  if (!problem) return null
  return (
    <View style={styles.line}>
      <FontIcon name="cancel" size={16} color="#cc0000" />
      <Text style={styles.text}>{t(problem)}</Text>
    </View>
  )
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: space.part, marginTop: 2 },
  text: { ...typography.body2, flex: 1 },
})
