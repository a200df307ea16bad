import type { Translate } from '../../i18n/lookup'
import type { IncomingShare, ShareItem } from '../../platform/incomingShares'

/** An address as a whole: with slashes, without blanks, and with a dot or on this machine. */
const URL_TEXT = /^(?:\w+:)?\/\/(?:localhost\S*|[^\s.]+\.\S{2,})$/

const isUrl = (text: string): boolean => URL_TEXT.test(text)

export const isImage = (type: string | undefined): boolean => type?.startsWith('image/') === true

/** What has come in, as the title of its preview. */
export function getShareTitle(t: Translate, { shareType, mimeType, data }: IncomingShare): string {
  const content = data[0]?.content
  if (shareType === 'TEXT' && content) {
    return isUrl(content) ? t('Incoming URL') : t('Incoming snippet')
  }
  const count = data.length
  if (shareType !== 'FILE') return t('Incoming')
  return isImage(mimeType) ? t('Incoming image', { count }) : t('Incoming file', { count })
}

/** All shared texts, for the notes of a task. */
export const joinShares = (data: readonly ShareItem[]): string =>
  data
    .flatMap(({ content }) => content || [])
    .join(' ')
    .trim()
