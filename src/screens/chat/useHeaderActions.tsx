import { getEntityRoute } from '../../app/routes/entityRoutes'
import { ServerTime } from '../../basics/serverTime'
import { Analytics } from '../../entities/Analytics'
import { PatchBuilder } from '../../entities/PatchBuilder'
import { Tracking } from '../../entities/Tracking'
import { useTranslation } from '../../i18n/useTranslation'
import { log } from '../../log'
import type { DiscussionModel } from '../../models/chats/DiscussionModel'
import type { DiscussionAttributes } from '../../models/chats/discussionAttributes'
import { useEntityManager } from '../../ui/base/useEntityManager'
import type { IconName } from '../../ui/icons/BKIcons'
import { WrapperIcon } from '../../ui/icons/WrapperIcon'
import type { ScreenNavigation } from '../../ui/kit/screen/navigation'
import type { TopBarAction } from '../../ui/kit/TopBar'
import { askFirst } from '../../ui/widgets/askFirst'

const QUIET = '#BACFD7'
const DANGER = '#e96451'

interface HeaderActionsOptions {
  navigation: ScreenNavigation
  onPressEditDiscussion: () => void
}

/** What can be done with a chat as a whole. */
export function useHeaderActions(
  discussion: DiscussionModel,
  { navigation, onPressEditDiscussion }: HeaderActionsOptions,
): TopBarAction[] {
  const { t } = useTranslation()
  const entityManager = useEntityManager()
  const { user } = entityManager
  if (!user || !discussion.isOpen(entityManager)) return []
  if (discussion.id === user.getPersonalDiscussionId()) return []

  const { id } = discussion
  const isFavourite = discussion.isFavourite(entityManager) === true
  const isGroup = discussion.isGroupDiscussion()
  const isOwn = discussion.get('createdBy') === user.id

  const favourite: TopBarAction = {
    key: 'favourite',
    label: isFavourite ? t('Remove from favourites') : t('Add to favourites'),
    leadingIcon: ({ color }) => (
      <WrapperIcon
        name={isFavourite ? 'rate2' : 'rate'}
        size={24}
        color={isFavourite ? '#fec700' : color}
      />
    ),
    onPress: () => user.setDiscussionFavourite(entityManager, id, !isFavourite),
    show: 'always',
  }
  const close = () => {
    user.setDiscussionClosedAt(entityManager, id, ServerTime.timestamp())
    Tracking.track('discussion closed')
    Tracking.increment('#discussion closed')
    navigation.leave()
  }
  const askToDelete = () =>
    askFirst({
      entityManager,
      t,
      entity: discussion,
      title: t('Are you sure you want to delete this chat?'),
      message: t('This action cannot be undone.'),
      answer: t('Delete'),
      onConfirm(entity) {
        navigation.leave()
        const patches = new PatchBuilder<DiscussionAttributes>().update('deleted', true)
        entityManager.updateEntity({ entity, patches: patches.getPatches() })
        Analytics.trackEvent('Discussion', 'Delete')
      },
    })
  const askToLeave = () =>
    askFirst({
      entityManager,
      t,
      entity: discussion,
      isAllowed: (held) => held.isLoggedInUserMember(entityManager),
      title: t('Are you sure you want to leave this chat?'),
      message: t(
        'You will not be able to see the chat messages, and you will not be able to rejoin without being re-invited.',
      ),
      answer: t('Leave'),
      onConfirm(entity) {
        navigation.leave()
        const patches = new PatchBuilder<DiscussionAttributes>().removeByObject('members', {
          userId: user.id,
        })
        entityManager.updateEntity({ entity, patches: patches.getPatches() })
      },
    })
  const openBoard = () => {
    const parentId = discussion.getParent(entityManager)?.id
    if (!parentId) {
      log('No parentId found!!!')
      return
    }
    const routeName = discussion.isPaperDiscussion() ? 'Paper' : 'Project'
    navigation.navigate(getEntityRoute(routeName, parentId))
  }

  const isOfBoard = discussion.isProjectDiscussion() || discussion.isPaperDiscussion()
  const closeLabel = discussion.isDirectDiscussion() ? t('Close contact') : t('Close')
  return [
    favourite,
    isOfBoard && entry('board', t('Go to Board'), 'browseprojects', openBoard),
    isGroup && entry('edit', t('Edit'), 'edit', onPressEditDiscussion),
    entry('close', closeLabel, 'task_status_notstarted', close),
    isGroup && isOwn && entry('delete', t('Delete chat'), 'delete', askToDelete, DANGER),
    isGroup && !isOwn && entry('leave', t('Leave chat'), 'remove_user', askToLeave, DANGER),
  ].filter((action) => action !== false)
}

/** In the bar's menu. */
const entry = (
  key: string,
  label: string,
  icon: IconName,
  onPress: () => void,
  color = QUIET,
): TopBarAction => ({
  key,
  label,
  leadingIcon: () => <WrapperIcon name={icon} size={20} color={color} />,
  onPress,
  show: 'never',
})
