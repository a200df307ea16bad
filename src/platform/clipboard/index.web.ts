import type { CopyText } from './types'

export type * from './types'

export const copyText: CopyText = async (text) => {
  try {
    await navigator.clipboard.writeText(text)
  } catch {
    copyAsSelected(text)
  }
}

/**
 * Some browsers refuse their clipboard, or have none at an address that isn't secure, and still copy what is selected.
 * A field would take the focus along when it goes.
 */
function copyAsSelected(text: string): void {
  const words = document.createElement('pre')
  words.textContent = text
  words.style.userSelect = 'text'
  document.body.append(words)
  getSelection()?.selectAllChildren(words)
  const isCopied = document.execCommand('copy')
  words.remove()
  if (!isCopied) throw new Error('The browser has copied nothing')
}
