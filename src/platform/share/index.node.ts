import type { SharedLink, ShareLink, ShareResult } from './types'

export type * from './types'

/** What a test's user has shared, the newest last, and what their device answers. */
export const shares = { links: [] as SharedLink[], result: { outcome: 'shared' } as ShareResult }

export const shareLink: ShareLink = async (link) => {
  shares.links.push(link)
  return shares.result
}
