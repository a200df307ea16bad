import { getEntityRoute } from '../../app/routes/entityRoutes'
import { Analytics } from '../../entities/Analytics'
import type { EntityManager } from '../../entities/EntityManager'
import { PatchBuilder } from '../../entities/PatchBuilder'
import { generateDiscussionUuid } from '../../models/chats/DiscussionUuid'
import type { NotificationModel } from '../../models/notifications/NotificationModel'
import type { NotificationAttributes } from '../../models/notifications/notificationAttributes'
import { External } from '../../ui/markup/External'
import type { Reader } from '../../ui/markup/findNames'
import { askForBoard } from '../../ui/taskForm/askForBoard'
import type { CardProps } from './cardProps'

// What the buttons on notifications do.

/** Takes a notification off the new ones, once the press has shown. */
export function dismissNotification(
  notification: NotificationModel,
  entityManager: EntityManager,
): void {
  requestAnimationFrame(() => {
    if (notification.isDismissed()) return
    const patches = new PatchBuilder<NotificationAttributes>().update('dismissed', true)
    entityManager.updateEntity({ entity: notification, patches: patches.getPatches() })
    Analytics.trackEvent('Notifications', 'Dismissed')
  })
}

export function goToChat({ content: { discussion }, navigation }: CardProps): void {
  if (discussion) navigation.navigate(getEntityRoute('People', discussion.id))
}

/** Opens the chat with whoever invites the user. */
export function viewInvite({ notification, navigation }: CardProps, reader: Reader): void {
  const { entityManager } = reader
  dismissNotification(notification, entityManager)
  const { inviterUserId } = notification.get('data')
  if (!inviterUserId || !entityManager.user) return
  const chatId = generateDiscussionUuid([entityManager.user.id, inviterUserId])
  navigation.navigate(getEntityRoute('People', chatId))
}

/** Only a path stays on the account site: anything else after its address could lead elsewhere. */
export function openAccountPage({ notification }: CardProps): void {
  const { url = '' } = notification.get('data')
  const path = /^\/(?![/\\])/.test(url) ? url : ''
  External.openBrowser({ type: 'ACCOUNT', path })
}

/** Lets the user choose a board for a task in the inbox. */
export function moveTask(
  { notification, setMoveTaskActiveNotification }: CardProps,
  { entityManager, t }: Reader,
): void {
  const { user } = entityManager
  const boards = user && entityManager.getCollection('PROJECT').getActiveProjects(user)
  if (boards?.length) {
    setMoveTaskActiveNotification(notification, () =>
      dismissNotification(notification, entityManager),
    )
  } else {
    askForBoard(t, t('You need to create a Task Board to be able to move a task from your inbox'))
  }
}

/** Opens what people say about a branch or about an element of a whiteboard. */
export function viewComments({ content, navigation }: CardProps): void {
  const { paperItem, projectBoardItem } = content
  if (paperItem) {
    navigation.navigate({
      routeName: 'PaperItem',
      params: { paperItemId: paperItem.id, showComments: true },
    })
  } else if (projectBoardItem) {
    const id = projectBoardItem.get('projectBoardId') ?? ''
    navigation.navigate({
      routeName: 'WhiteboardComments',
      params: { id, itemId: projectBoardItem.id },
    })
  }
}
