import { useTranslation } from '../../../i18n/useTranslation'
import type { DiscussionMessageModel } from '../../../models/chats/DiscussionMessageModel'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import { useEntityValue } from '../../../ui/base/useEntityValue'
import { WordsSheet, WordsSheetContent } from '../../../ui/comments/WordsSheet'
import { FontIcon } from '../../../ui/icons/FontIcon'
import { ListItem } from '../../../ui/kit/ListItem'
import { deleteMessage } from './deleteMessage'

interface DiscussionMessagesSheetProps {
  /** Null while nothing has been touched. */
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
  ...rest
}: DiscussionMessagesSheetProps) {
  const messages = useEntityManager().getCollection('DISCUSSION_MESSAGE')
  const isHeld = useEntityValue(
    message && messages,
    'add remove',
    () => messages.get(message?.id) !== undefined,
  )
  return (
    <WordsSheet touched={message} isHeld={isHeld} onClose={onClose}>
      {(close) => message && <Content {...rest} message={message} close={close} />}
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
      onDelete={isOwn ? () => deleteMessage(message, { entityManager, t }, close) : undefined}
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
