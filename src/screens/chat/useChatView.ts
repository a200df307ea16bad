import { useEffect, useState } from 'react'
import { Store } from '../../app/store'
import { keyboard } from '../../platform/keyboard'
import type { ChatView } from './chatPlace'

const KEY = 'peopleViewType'

/** The page of a chat that is seen, and what turns to another one. Null until it is known. */
export function useChatView(
  choose: (last: unknown) => ChatView,
  keepsView: boolean,
): [ChatView | null, (view: ChatView, keepsKeyboard?: boolean) => void] {
  const [view, setView] = useState<ChatView | null>(null)
  // biome-ignore lint/correctness/useExhaustiveDependencies: once, as the chat opens
  useEffect(() => Store.get(KEY, (last) => setView(choose(last))), [])
  // The next chat opens with it.
  useEffect(() => {
    if (view && keepsView) Store.set(KEY, view)
  }, [view, keepsView])
  const turnTo = (next: ChatView, keepsKeyboard = false) => {
    // Phones would go on typing into a field that can't be seen any more.
    if (next !== view && !keepsKeyboard) keyboard.dismiss()
    setView(next)
  }
  return [view, turnTo]
}
