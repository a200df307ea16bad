import { useEffect, useEffectEvent } from 'react'
import { StyleSheet, View } from 'react-native'
import type { Translate } from '../../i18n/lookup'
import { useTranslation } from '../../i18n/useTranslation'
import type { ScreenProps } from '../../shell/navigation/screenProps'
import { EmptyState } from '../../ui/kit/EmptyState'
import { useScreenEvents } from '../../ui/kit/screen/screen'
import { column } from '../../ui/kit/tokens'
import { External } from '../../ui/markup/External'
import { PageProgress } from '../../ui/page/PageProgress'
import { ScreenPage } from '../../ui/page/ScreenPage'
import { ModalActions } from '../../ui/widgets/ModalActions'
import { Tabs } from '../../ui/widgets/Tabs'
import { NotificationCards } from './NotificationCards'
import { type NotificationsView, viewTypes } from './NotificationList'
import type { NotificationPages } from './NotificationPages'
import { RefreshBanner } from './RefreshBanner'
import { useCardReactions } from './useCardReactions'
import { useInboxMove } from './useInboxMove'
import { useLoadProblem } from './useLoadProblem'
import { useNotifications } from './useNotifications'

/** The user's notifications: the new ones, and those that are dismissed. */
export function NotificationsScreen({ navigation, params }: ScreenProps<'Notifications'>) {
  const { t } = useTranslation()
  const view = params.view === 'DISMISSED' ? 'DISMISSED' : 'UNREAD'
  const screen = useScreenEvents()
  const pages = useNotifications(view)
  const { onAddReactionPress, reactionPicker } = useCardReactions()
  const { setMoveTaskActiveNotification, moveDialog } = useInboxMove()
  const isEmpty = pages.list.notifications.length === 0

  const setView = (to: NotificationsView) => {
    if (to !== view) navigation.setParams({ view: to })
  }
  const showNews = () => {
    screen.emit('list:scrollToTop')
    pages.list.refresh()
  }
  const onOpen = useEffectEvent(() => {
    if (view === 'UNREAD') showNews()
  })
  // The bell and the pushes lead here for the news. Whoever only comes back goes on where they were.
  // biome-ignore lint/correctness/useExhaustiveDependencies: each of them brings other parameters
  useEffect(() => onOpen(), [params])
  const onPressRefresh = () => {
    showNews()
    setView('UNREAD')
  }
  return (
    <ScreenPage
      title={t('Notifications')}
      width="window"
      shown={pages.view}
      bar={{ leftAction: 'BACK', rightActions: ['CHAT'] }}
      top={
        <Tabs
          invert
          currentAction={view}
          actions={[
            { key: viewTypes.UNREAD, label: t('New'), action: () => setView('UNREAD') },
            { key: viewTypes.DISMISSED, label: t('Dismissed'), action: () => setView('DISMISSED') },
          ]}
        />
      }
      yieldsToTyping
      foot={
        <View style={[column.text, styles.actions]}>
          <ModalActions actions={getBottomActions(t, view, pages)} />
        </View>
      }
    >
      <PageProgress isRunning={isEmpty && pages.loading} />
      <RefreshBanner
        isVisible={!isEmpty && pages.list.showRefreshBanner}
        onPressRefresh={onPressRefresh}
      />
      {isEmpty ? (
        <NoNotifications pages={pages} />
      ) : (
        <NotificationCards
          key={pages.view}
          pages={pages}
          navigation={navigation}
          onAddReactionPress={onAddReactionPress}
          setMoveTaskActiveNotification={setMoveTaskActiveNotification}
        />
      )}
      {moveDialog}
      {reactionPicker}
    </ScreenPage>
  )
}

const getBottomActions = (t: Translate, view: NotificationsView, pages: NotificationPages) => [
  {
    id: 'manage-notifications',
    label: t('MANAGE NOTIFICATIONS'),
    align: 'left' as const,
    onPress: () => External.openBrowser({ type: 'ACCOUNT', path: '/updates' }),
  },
  {
    id: 'dismiss-all',
    label: t('DISMISS ALL'),
    disabled: view !== 'UNREAD' || pages.list.notifications.length === 0,
    onPress: () => pages.dismissAll(),
  },
]

function NoNotifications({ pages }: { pages: NotificationPages }) {
  const { t } = useTranslation()
  const problem = useLoadProblem(pages)
  if (problem) return <EmptyState drawing="offline" {...problem} />
  if (pages.loading) return null
  const text = pages.view === 'UNREAD' ? t('No New Notifications') : t('No Dismissed Notifications')
  return <EmptyState drawing="notifications" text={text} />
}

const styles = StyleSheet.create({ actions: { flexShrink: 1 } })
