import type { CopyText } from './types'

export type * from './types'

/** What the clipboard of a test holds, and whether it takes more: some browsers refuse. */
export const clipboard = { text: '', isBarred: false }

export const copyText: CopyText = async (text) => {
  if (clipboard.isBarred) throw new Error('Nothing was copied')
  clipboard.text = text
}
