import { applicationId } from 'expo-application'
import {
  getResolvedSharedPayloadsAsync,
  getSharedPayloads,
  type ResolvedSharePayload,
} from 'expo-sharing'
import { Linking, PermissionsAndroid } from 'react-native'
import type { IncomingShare, IncomingShares, ShareItem } from './types'

export type * from './types'

/** The package announces a share as this address of the app. */
const ANNOUNCEMENT = /:\/\/expo-sharing$/

/**
 * Another app names the file that is read, with our own rights: an address of our own files would send
 * them away with the share.
 */
const isForeign = ({ value }: ResolvedSharePayload): boolean =>
  value.startsWith('content://') && !value.startsWith(`content://${applicationId}`)

const toFile = (payload: ResolvedSharePayload): ShareItem => ({
  uri: payload.contentUri ?? undefined,
  name: payload.originalName ?? undefined,
  type: payload.contentMimeType ?? undefined,
  size: payload.contentSize ?? 0,
})

async function readShare(): Promise<IncomingShare | null> {
  const [first] = getSharedPayloads()
  if (!first) return null
  const { mimeType } = first
  // Texts are taken as they are: the package would open the pages that they name.
  if (first.shareType === 'text' || first.shareType === 'url') {
    return { shareType: 'TEXT', mimeType, data: [{ content: first.value, size: 0 }] }
  }
  const files = (await getResolvedSharedPayloadsAsync()).filter(isForeign)
  return { shareType: 'FILE', mimeType, data: files.map(toFile) }
}

export const incomingShares: IncomingShares = {
  getInitialShare: readShare,

  listen(onShare) {
    const subscription = Linking.addEventListener('url', async ({ url }) => {
      const share = ANNOUNCEMENT.test(url) ? await readShare().catch(() => null) : null
      if (share) onShare(share)
    })
    return () => subscription.remove()
  },

  requestMediaPermission() {
    const { READ_MEDIA_IMAGES, READ_MEDIA_VIDEO } = PermissionsAndroid.PERMISSIONS
    return PermissionsAndroid.requestMultiple([READ_MEDIA_IMAGES, READ_MEDIA_VIDEO])
  },
}
