/** What the pages of notes say to the app. */
export type EditorMessage =
  | { action: 'save'; html: string }
  | { action: 'cancel' }
  /** Escape was pressed, which the app doesn't hear of. */
  | { action: 'back' }
  /** Where there are no notes yet, somebody wants to write some. */
  | { action: 'edit' }
  /** A link was followed. */
  | { action: 'open'; url: string }
  /**
   * What has been written so far, and how much of it before the caret, without the pictures that are still being
   * sent: of those, the names.
   */
  | { action: 'draft'; html: string; sending: string[]; caret?: number }

/** Null for all that means nothing to the app. */
export function readEditorMessage(text: string): EditorMessage | null {
  let message: unknown
  try {
    message = JSON.parse(text)
  } catch {
    return null
  }
  const { action, html, url, sending, caret } = (message ?? {}) as Record<string, unknown>
  if (action === 'cancel' || action === 'back' || action === 'edit') return { action }
  if (action === 'open' && typeof url === 'string') return { action, url }
  if (action === 'save' && typeof html === 'string') return { action, html }
  if (action === 'draft' && typeof html === 'string') {
    return {
      action,
      html,
      sending: Array.isArray(sending) ? sending.map(String) : [],
      caret: typeof caret === 'number' ? caret : undefined,
    }
  }
  return null
}
