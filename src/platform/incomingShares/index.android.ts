import { applicationId } from 'expo-application'
import {
  getResolvedSharedPayloadsAsync,
  getSharedPayloads,
  type ResolvedSharePayload,
} from 'expo-sharing'
import { Linking, PermissionsAndroid } from 'react-native'
import { getCommonType, isForeign, isText } from './payloads'
import type { IncomingShare, IncomingShares, ShareItem } from './types'

export type * from './types'

/** The package announces a share as this address of the app. */
const ANNOUNCEMENT = /:\/\/expo-sharing$/

const toFile = (payload: ResolvedSharePayload): ShareItem => ({
  uri: payload.contentUri ?? undefined,
  name: payload.originalName ?? undefined,
  type: payload.contentMimeType ?? undefined,
  size: payload.contentSize ?? 0,
})

async function readShare(): Promise<IncomingShare | null> {
  const [first] = getSharedPayloads()
  if (!first) return null
  // Texts are taken as they are: the package would open the pages that they name.
  if (isText(first)) {
    return {
      shareType: 'TEXT',
      mimeType: first.mimeType,
      data: [{ content: first.value, size: 0 }],
    }
  }
  const payloads = await getResolvedSharedPayloadsAsync()
  const data = payloads.filter(({ value }) => isForeign(value, applicationId ?? '')).map(toFile)
  return { shareType: 'FILE', mimeType: getCommonType(data.map(({ type }) => type)), data }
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
