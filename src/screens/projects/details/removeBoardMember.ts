/*
 * Asks whether somebody should be taken out of a board and does it on OK. Rights are checked
 * before the question and again at the answer, because the alert can stay open while others change
 * the board. A user who removes himself gets other texts and is sent home.
 */
import type { ProjectModel } from '../../../models/boards/ProjectModel'
import type { UserModel } from '../../../models/people/UserModel'
import { showAlert } from '../../../platform/alerts'
import { clipText } from '../../../text/clipText'
import { mayEditBoard } from '../../../ui/base/boardRights'
import type { Surroundings } from '../../../ui/base/taskRights'
import type { Navigation } from '../../../ui/kit/navigation'

const MAX_NAME_LENGTH = 160

/** Takes somebody out of the board, or lets the user leave it, once they have said yes. */
export function removeBoardMember(
  project: ProjectModel,
  user: UserModel,
  surroundings: Surroundings & { navigation: Pick<Navigation, 'reset'> },
): void {
  const { entityManager, t } = surroundings
  const isSelf = user.id === entityManager.user?.id
  // A function and not a value, so each call reads the rights afresh. Without a logged-in user the
  // permission is false.
  const isAllowed = () =>
    mayEditBoard(project, 'update/members/update/remove', surroundings, {
      hasPermission:
        !!entityManager.user && project.getMemberDeletePermission(user.id, entityManager.user),
      message: t("You don't have permission to remove this Task Board member."),
    })
  if (!isAllowed()) return
  // Only the question about somebody else shows the name; a user who leaves is asked without it.
  const name = clipText(user.get('fullname'), MAX_NAME_LENGTH)
  const remove = () => {
    // Others may have been faster, or have changed the rights meanwhile.
    const isMember = project.isUserMember(user.id)
    // Membership comes first, so for somebody who is already out the rights aren't asked and the
    // answer simply does nothing.
    if (!isMember || !isAllowed()) return
    // Who leaves knows why the board goes.
    if (isSelf) surroundings.navigation.reset([{ routeName: 'Home' }])
    // Follows the reset, so that a user who leaves is already on the way home when the membership
    // ends.
    project.removeMember(entityManager, user.id)
  }
  showAlert({
    title: isSelf ? t('Leave Task Board?') : t('Remove Member?'),
    message: isSelf
      ? t('Are you sure you want to leave the Task Board?')
      : t("Are you sure you want to remove '{{name}}' from the Task Board?", { name }),
    buttons: [
      { text: t('Cancel'), style: 'cancel' },
      { text: t('OK'), onPress: remove },
    ],
    dismissable: true,
  })
}
