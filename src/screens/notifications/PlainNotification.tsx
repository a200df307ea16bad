import { View } from 'react-native'
import { DateUtils } from '../../i18n/DateUtils'
import { useTranslation } from '../../i18n/useTranslation'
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
  const timestamp = notification.get('timestamp')
  return (
    <View style={cardStyles.row}>
      <CardIcon {...card} />
      <View style={cardStyles.column}>
        <MarkupText
          markup={notification.getText(t)}
          navigation={navigation}
          linkColor={color}
          style={cardStyles.text}
        />
        {notification.isTypeContactInvite() && <InviteCounts {...card} />}
        <ErrorLine {...card} />
        {!notification.isDismissed() && <CardActions {...card} />}
        {!content.failure && timestamp && (
          <Text style={cardStyles.quiet}>{DateUtils.getFormattedDateShort(t, timestamp)}</Text>
        )}
        {notification.isTypeDependantTasks() && <DependantTasks {...card} />}
      </View>
      <DismissButton {...card} />
    </View>
  )
})
