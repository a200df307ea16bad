import type { CopyText } from './types'

export type * from './types'

/** What the clipboard of a test holds. */
export const clipboard = { text: '' }

export const copyText: CopyText = async (text) => {
  clipboard.text = text
}
