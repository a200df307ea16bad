import { useRef } from 'react'
import { useTranslation } from '../../../i18n/useTranslation'
import type { DiscussionMessageModel } from '../../../models/chats/DiscussionMessageModel'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import { WordsSheet, WordsSheetContent } from '../../../ui/comments/WordsSheet'
import { FontIcon } from '../../../ui/icons/FontIcon'
import { ListItem } from '../../../ui/kit/ListItem'
import { deleteMessage } from './deleteMessage'

interface DiscussionMessagesSheetProps {
  /** Null while nothing has been touched, and once it is gone. */
  message: DiscussionMessageModel | null
  reactionsEnabled: boolean
  onClose: () => void
  onPressEditMessage: (message: DiscussionMessageModel) => void
  onAddReactionPress: (message: DiscussionMessageModel) => void
}

/** What can be done with a message. */
export function DiscussionMessagesSheet({
  message,
  onClose,
  onAddReactionPress,
  ...actions
}: DiscussionMessagesSheetProps) {
  const reactingTo = useRef<DiscussionMessageModel | null>(null)
  const finish = () => {
    onClose()
    // Only now, so that the keyboard's focus goes back to the message in the end.
    if (reactingTo.current) onAddReactionPress(reactingTo.current)
    reactingTo.current = null
  }
  const react = (to: DiscussionMessageModel) => {
    reactingTo.current = to
  }
  return (
    <WordsSheet touched={message} isHeld={message !== null} onClose={finish}>
      {(close) =>
        message && (
          <Content {...actions} onAddReactionPress={react} message={message} close={close} />
        )
      }
    </WordsSheet>
  )
}

interface ContentProps extends Omit<DiscussionMessagesSheetProps, 'onClose'> {
  message: DiscussionMessageModel
  close: () => void
}

function Content({
  message,
  reactionsEnabled,
  onPressEditMessage,
  onAddReactionPress,
  close,
}: ContentProps) {
  const { t } = useTranslation()
  const entityManager = useEntityManager()
  const isOwn = message.get('createdBy') === entityManager.user?.id
  const afterClosing = (act: (message: DiscussionMessageModel) => void) => () => {
    close()
    act(message)
  }
  return (
    <WordsSheetContent
      addedBy={message.get('createdBy')}
      addedAt={message.get('createdAt')}
      text={message.getText(t) ?? ''}
      copiedText={t('Message copied to clipboard!')}
      close={close}
      onDelete={isOwn ? () => deleteMessage(message, { entityManager, t }) : undefined}
    >
      {isOwn && message.isTypeUser() && (
        <ListItem
          icon={({ size, color }) => <FontIcon name="edit" size={size} color={color} />}
          title={t('Edit Message')}
          onPress={afterClosing(onPressEditMessage)}
        />
      )}
      {reactionsEnabled && (
        <ListItem
          icon={({ size, color }) => <FontIcon name="emoji_reaction" size={size} color={color} />}
          title={t('Add Reaction')}
          onPress={afterClosing(onAddReactionPress)}
        />
      )}
    </WordsSheetContent>
  )
}
