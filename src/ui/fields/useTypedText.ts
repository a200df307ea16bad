import { useEffect, useRef, useState } from 'react'
import { beforeLeaving } from '../base/beforeLeaving'

/**
 * A text that is stored however its field is left, be it with the whole app. Until something is typed,
 * the field follows what others write there.
 */
export function useTypedText(stored: string, store: (typed: string) => void) {
  const [typed, setTyped] = useState<string | null>(null)
  const latest = useRef({ stored, store, typed, before: null as string | null, isSaved: false })
  Object.assign(latest.current, { stored, store })
  const type = (text: string | null) => {
    Object.assign(latest.current, { typed: text, isSaved: false })
    setTyped(text)
  }
  const { current: save } = useRef(() => {
    const { typed, store, isSaved } = latest.current
    // Once for each text: who comes back to the app hours later mustn't undo what others wrote since.
    if (typed === null || isSaved) return
    latest.current.isSaved = true
    store(typed)
  })
  useEffect(() => {
    const forget = beforeLeaving(() => {
      if (latest.current.typed !== null) latest.current.before ??= latest.current.stored
      save()
    })
    return () => {
      forget()
      save()
    }
  }, [save])
  return {
    value: typed ?? stored,
    /** Null: nothing is typed any more. */
    type,
    /** Whoever has left the app and come back gets the text of before, too. */
    cancel: () => type(latest.current.before),
    /** For a field that stays when it is left. */
    end() {
      save()
      type(null)
    },
  }
}
