import { View } from 'react-native'
import { useTranslation } from '../../i18n/useTranslation'
import { MarkupText } from '../../ui/markup/MarkupText'
import { CardActions } from './CardActions'
import { CardIcon } from './CardIcon'
import type { CardProps } from './cardProps'
import { cardStyles } from './cardStyles'
import { createRow } from './createRow'
import { DismissButton } from './DismissButton'
import { ErrorLine } from './ErrorLine'
import { MentioningComment, MentioningMessage } from './Mentioning'

/** Where somebody has mentioned the user, with what they wrote. */
export const MentionNotification = createRow(function MentionNotification(card: CardProps) {
  const { notification, navigation, color } = card
  const { t } = useTranslation()
  const Mentioning = notification.isTypeDiscussionMention() ? MentioningMessage : MentioningComment
  return (
    <>
      <View style={cardStyles.row}>
        <CardIcon {...card} />
        <MarkupText
          markup={notification.getText(t)}
          navigation={navigation}
          linkColor={color}
          style={cardStyles.sentence}
        />
        <DismissButton {...card} />
      </View>
      <Mentioning {...card} />
      <ErrorLine {...card} />
      <CardActions {...card} />
    </>
  )
})
