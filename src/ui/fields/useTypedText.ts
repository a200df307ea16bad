import { useEffect, useRef, useState } from 'react'
import { beforeLeaving } from '../base/beforeLeaving'

/**
 * A text that is stored however its field is left, be it with the whole app. Until something is typed,
 * the field follows what others write there.
 */
export function useTypedText(stored: string, store: (typed: string) => void) {
  const [typed, setTyped] = useState<string | null>(null)
  const latest = useRef({ stored, store, typed, before: null as string | null })
  Object.assign(latest.current, { stored, store })
  const type = (text: string | null) => {
    latest.current.typed = text
    setTyped(text)
  }
  useEffect(() => {
    const save = () => {
      const { typed, store } = latest.current
      if (typed !== null) store(typed)
    }
    const forget = beforeLeaving(() => {
      if (latest.current.typed !== null) latest.current.before ??= latest.current.stored
      save()
    })
    return () => {
      forget()
      save()
    }
  }, [])
  return {
    value: typed ?? stored,
    /** Null: nothing is typed any more. */
    type,
    /** Whoever has left the app and come back gets the text of before, too. */
    cancel: () => type(latest.current.before),
  }
}
