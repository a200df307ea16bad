import { copyText } from '../clipboard'
import type { ShareLink } from './types'

export type * from './types'

/** Only some browsers have a share sheet. */
const sheet: Partial<Pick<Navigator, 'share'>> = navigator

export const shareLink: ShareLink = async ({ title, message, url }) => {
  try {
    if (sheet.share) {
      await sheet.share({ title, text: message, url })
      return { outcome: 'shared' }
    }
  } catch (error) {
    if ((error as Error).name === 'AbortError') return { outcome: 'dismissed' }
  }
  await copyText(`${message} ${url}`)
  return { outcome: 'copied' }
}
