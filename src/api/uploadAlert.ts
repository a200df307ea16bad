import { i18n } from '../i18n/i18n'
import { showAlert } from '../platform/alerts'

/** Tells the user that a file was refused, and how large one may be. */
export function showUploadAlert(uploadByteLimit: number): void {
  const { t } = i18n
  showAlert({
    title: t('Upload Error'),
    message: t(
      'The file you are trying to upload is too big.\n\nThe maximum file size is {{size}}MB',
      { size: uploadByteLimit / 1024 / 1024 },
    ),
    buttons: [{ text: t('OK') }],
    dismissable: false,
  })
}
