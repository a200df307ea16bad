import { i18n } from '../../i18n/i18n'
import type { TextKey } from '../../i18n/tables'
import { showAlert } from '../../platform/alerts'
import { getUploadName } from './attachmentDetails'
import type { UploadRecord } from './types'

const LOST_COVER: TextKey =
  'The cover image could not be uploaded. Please check your internet connection and try again.'

/** Names the files that didn't arrive: by now the user may be somewhere else. */
export function offerRetry(
  failed: readonly UploadRecord[],
  retry: () => void,
  giveUp: () => void,
): void {
  const isCover = failed[0]?.type === 'COVER_IMAGE'
  showAlert({
    title: i18n.t('Upload failed'),
    message: isCover ? i18n.t(LOST_COVER) : describeFiles(failed),
    buttons: [
      { text: i18n.t('CANCEL'), style: 'cancel', onPress: giveUp },
      { text: i18n.t('RETRY'), onPress: retry },
    ],
    dismissable: isCover,
    onDismiss: giveUp,
  })
}

const describeFiles = (failed: readonly UploadRecord[]): string =>
  `${failed.map(getUploadName).join('\n')}\n\n${i18n.t('Please check your internet connection and try again.')}`
