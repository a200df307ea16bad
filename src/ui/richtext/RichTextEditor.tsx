import { createContext, type ReactNode, useState } from 'react'
import { Events } from '../../basics/events'

/** What the bar asks the input to do, in this order. */
export interface StyleChange {
  clearAllFormatting?: boolean
  clearSelectionFormatting?: boolean
  removeFromAll?: readonly string[]
  removeFromSelection?: readonly string[]
  applyToAll?: readonly string[]
  applyToSelection?: readonly string[]
}

/** What the input tells the bar. */
export interface CursorChange {
  stylesAtCursor: readonly string[]
}

export interface RichTextEditorValue {
  /** "change:styles" brings a `StyleChange`, "change:selection" a `CursorChange`. */
  eventEmitter: Events
}

export const RichTextEditorContext = createContext<RichTextEditorValue | null>(null)

/** Ties one input to the bar that formats its text. */
export function RichTextEditor({ children }: { children: ReactNode }) {
  const [value] = useState<RichTextEditorValue>(() => ({ eventEmitter: new Events() }))
  return <RichTextEditorContext value={value}>{children}</RichTextEditorContext>
}
