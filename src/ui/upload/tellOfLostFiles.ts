import { i18n } from '../../i18n/i18n'
import { getShownFileName } from '../../models/files/AttachmentFileUtils'
import { showAlert } from '../../platform/alerts'

/** Of files that have to be picked anew. A picture may have no name. */
export function tellOfLostFiles(names: readonly string[]): void {
  if (names.length === 0) return
  const list = names.map((name) => getShownFileName(name) || i18n.t('Image')).join('\n')
  const advice = i18n.t('This file didn’t arrive. Please add it again.', { count: names.length })
  showAlert({ title: i18n.t('Upload failed'), message: `${list}\n\n${advice}` })
}
