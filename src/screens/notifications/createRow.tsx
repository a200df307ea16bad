import { type ComponentType, memo } from 'react'
import { StyleSheet, View } from 'react-native'
import { useTranslation } from '../../i18n/useTranslation'
import type { NotificationModel } from '../../models/notifications/NotificationModel'
import { Boundary } from '../../ui/base/Boundary'
import { useEntityManager } from '../../ui/base/useEntityManager'
import { useForceRender } from '../../ui/base/useForceRender'
import { Divider } from '../../ui/kit/Divider'
import { column, space } from '../../ui/kit/tokens'
import { brokenRow } from '../../ui/lists/brokenRow'
import { getStyleColors } from '../../ui/theme/ThemeRegistry'
import { ActionButton } from './ActionButton'
import type { CardProps } from './cardProps'
import { viewComments } from './notificationActions'
import { getNotificationLook } from './notificationLooks'
import type { NotificationRowProps } from './notificationRow'
import { useNotificationContent } from './useNotificationContent'

type Layout = ComponentType<CardProps>

/** Makes a row of the list from what lays a notification's card out. */
export const createRow = (CardLayout: Layout): ComponentType<NotificationRowProps> =>
  memo(function NotificationRow(props: NotificationRowProps) {
    const notifications = useEntityManager().getCollection('NOTIFICATION')
    const notification = notifications.get(props.notificationId)
    return notification ? (
      <Boundary place="notification" of={notification} instead={brokenRow}>
        <NotificationCard {...props} notification={notification} CardLayout={CardLayout} />
      </Boundary>
    ) : null
  })

interface NotificationCardProps extends NotificationRowProps {
  notification: NotificationModel
  CardLayout: Layout
}

function NotificationCard({
  notification,
  notificationData,
  CardLayout,
  ...rest
}: NotificationCardProps) {
  const { t } = useTranslation()
  useForceRender(notification, 'change:dismissed')
  const content = useNotificationContent(notification, notificationData)
  const look = getNotificationLook(notification)
  const color = look.textColor ?? getStyleColors(content.group?.get('style')).group.uiDetail
  const card: CardProps = { ...rest, notification, content, look, color }
  return (
    <View style={column.text}>
      <View role="article" style={styles.card}>
        <CardLayout {...card} />
        {look.hasComments && (
          <View style={styles.foot}>
            <ActionButton
              label={t('View comments')}
              disabled={!content.paperItem && !content.projectBoardItem}
              onPress={() => viewComments(card)}
            />
          </View>
        )}
      </View>
      <Divider />
    </View>
  )
}

const styles = StyleSheet.create({
  card: { padding: space.edge, gap: space.part },
  foot: { alignItems: 'flex-end' },
})
