import type { FollowInsertedFiles } from './types'

export type * from './types'

export const followInsertedFiles: FollowInsertedFiles = (field, onInsert) => {
  const element = field as HTMLElement
  const takeFiles = (event: ClipboardEvent) => {
    const { types, files } = event.clipboardData ?? {}
    // Office programs add a picture of the text that was copied.
    if (!files?.length || types?.includes('text/plain')) return
    event.preventDefault()
    for (const file of files) onInsert(file)
  }
  element.addEventListener('paste', takeFiles)
  return () => element.removeEventListener('paste', takeFiles)
}
