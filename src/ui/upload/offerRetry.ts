import { i18n } from '../../i18n/i18n'
import { getShownFileName } from '../../models/AttachmentFileUtils'
import { showAlert } from '../../platform/alerts'
import type { UploadRecord } from './types'

/** Names the files that didn't arrive: by now the user may be somewhere else. */
export function offerRetry(
  failed: readonly UploadRecord[],
  retry: () => void,
  onGivenUp?: () => void,
): void {
  const names = failed.map(({ filename }) => getShownFileName(filename)).join('\n')
  const advice = i18n.t('Please check your internet connection and try again.')
  showAlert({
    title: i18n.t('Upload failed'),
    message: `${names}\n\n${advice}`,
    buttons: [
      { text: i18n.t('CANCEL'), style: 'cancel', onPress: onGivenUp },
      { text: i18n.t('RETRY'), onPress: retry },
    ],
  })
}
