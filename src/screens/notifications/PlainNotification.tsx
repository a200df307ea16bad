import { View } from 'react-native'
import { useTranslation } from '../../i18n/useTranslation'
import { useShortDate } from '../../ui/base/useShortDate'
import { MarkupText } from '../../ui/markup/MarkupText'
import { Text } from '../../ui/widgets/Text'
import { CardActions } from './CardActions'
import { CardIcon } from './CardIcon'
import type { CardProps } from './cardProps'
import { cardStyles } from './cardStyles'
import { createRow } from './createRow'
import { DependantTasks } from './DependantTasks'
import { DismissButton } from './DismissButton'
import { ErrorLine } from './ErrorLine'
import { InviteCounts } from './InviteCounts'

/** A sentence with its time, and what can be done about it. */
export const PlainNotification = createRow(function PlainNotification(card: CardProps) {
  const { notification, content, navigation, color } = card
  const { t } = useTranslation()
  const time = useShortDate(notification.get('timestamp'))
  return (
    <View style={cardStyles.row}>
      <CardIcon {...card} />
      <View style={cardStyles.column}>
        <MarkupText
          markup={notification.getText(t)}
          navigation={navigation}
          linkColor={color}
          style={cardStyles.sentence}
        />
        {notification.isTypeContactInvite() && <InviteCounts {...card} />}
        <ErrorLine {...card} />
        {!notification.isDismissed() && <CardActions {...card} />}
        {!content.failure && time !== '' && <Text style={cardStyles.quiet}>{time}</Text>}
        {notification.isTypeDependantTasks() && <DependantTasks {...card} />}
      </View>
      <DismissButton {...card} />
    </View>
  )
})
