import type { Translate } from '../../i18n/lookup'
import { askFirst } from '../widgets/askFirst'

interface Deletion {
  t: Translate
  /** Whether the comment's files go with it. */
  withFiles?: boolean
  onConfirm: () => void
}

export function askToDeleteComment({ t, withFiles = false, onConfirm }: Deletion): void {
  askFirst({
    t,
    title: t('Delete comment?'),
    message: withFiles
      ? t('Are you sure you want to delete this comment and its attachments?')
      : t('Are you sure you want to delete this comment?'),
    onConfirm,
  })
}
