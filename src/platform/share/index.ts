import { Platform, Share } from 'react-native'
import type { ShareLink } from './types'

export type * from './types'

export const shareLink: ShareLink = async ({ title, message, url }) => {
  // Android's sheet takes one text only.
  const content = Platform.OS === 'android' ? { message: `${message} ${url}` } : { message, url }
  const result = await Share.share({ ...content, title }, { dialogTitle: title })
  if (result.action !== Share.sharedAction) return { outcome: 'dismissed' }
  return { outcome: 'shared', target: result.activityType ?? undefined }
}
