import { useId } from 'react'
import { Platform, StyleSheet } from 'react-native'
import { useTranslation } from '../../../i18n/useTranslation'
import type { DiscussionMessageModel } from '../../../models/chats/DiscussionMessageModel'
import { pressByKeys } from '../../../ui/canvas/pressByKeys'
import type { Navigation } from '../../../ui/kit/screen/navigation'
import { theme } from '../../../ui/kit/theme'
import { typography } from '../../../ui/kit/typography'
import { MarkupText } from '../../../ui/markup/MarkupText'

interface DiscussionMessageBubbleProps {
  message: DiscussionMessageModel
  navigation: Navigation
  /** What keyboards and screen readers do in place of a long press. */
  onPress?: () => void
}

/** The words of a message, with its links. */
export function DiscussionMessageBubble({
  message,
  navigation,
  onPress,
}: DiscussionMessageBubbleProps) {
  const { t } = useTranslation()
  const id = useId()
  const markup = message.getText(t)
  if (!markup) return null
  return (
    <MarkupText
      isMessage
      markup={markup}
      navigation={navigation}
      style={message.isTypeNotice() ? styles.notice : styles.text}
      {...(onPress && { ...pressByKeys(onPress), ...readWhole(id) })}
    />
  )
}

/**
 * What browsers read when the focus gets there, and that it can be pressed. As a button it would hide the links
 * in it.
 */
const readWhole = (id: string): object =>
  Platform.OS === 'web'
    ? { id, role: 'group', 'aria-labelledby': id, 'aria-keyshortcuts': 'Enter' }
    : {}

const styles = StyleSheet.create({
  text: { ...typography.body2, color: theme.colors.onSurface },
  // Often begins with a name, which may run from right to left.
  notice: { ...typography.caption, color: '#747474', writingDirection: 'ltr' },
})
