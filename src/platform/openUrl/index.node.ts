import { checkAddress } from './checkAddress'
import type { OpenUrl } from './types'

export type * from './types'

/** What a test's user left the app for, the newest last. */
export const openedUrls: string[] = []

export const openUrl: OpenUrl = async (address) => {
  openedUrls.push(checkAddress(address))
}
