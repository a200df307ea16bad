import { EventBus } from '../../app/eventBus'
import type { Translate } from '../../i18n/lookup'
import { showAlert } from '../../platform/alerts'
import type { UploadManager } from '../../ui/upload/UploadManager'

function logOutNow(): void {
  // Only what is stored counts among the changes that the user is asked about.
  EventBus.trigger('beforeLogout')
  EventBus.trigger('auth/logout')
}

/** Signs out. Where that would lose files that are still on their way, the user decides. */
export function logOut(t: Translate, uploadManager: UploadManager | undefined): void {
  if (!uploadManager || uploadManager.canExitSafely) {
    logOutNow()
    return
  }
  const count = uploadManager.uploadsInProgress + uploadManager.uploadQueue.length
  showAlert({
    title: t('{{count}} upload in progress', { count }),
    message: t('Your uploads will be discarded. Are you sure you want to log out?'),
    // The empty one makes phones put the first button apart from the last.
    buttons: [
      { text: t('Cancel'), style: 'cancel' },
      { text: '' },
      { text: t('Log Out'), style: 'destructive', onPress: logOutNow },
    ],
    dismissable: true,
  })
}
