import { useEffect, useRef } from 'react'
import { beforeLeaving } from '../base/beforeLeaving'
import { useKeptChange } from '../words/useKeptText'

interface Latest {
  stored: string
  store: (typed: string) => unknown
  typed: string | null
  /** What others had written there when the app was left. */
  before: string | null
  /** What was stored last. */
  saved: string | null
  /** Whether that is all that was typed. */
  isSaved: boolean
}

/**
 * A text that is stored however its field is left, be it with the whole app. Until something is typed,
 * the field follows what others write there. Under the name `keepAs` it also outlives an app that ends
 * without a word, and what `store` gives back with false, as its place has gone.
 */
export function useTypedText(stored: string, store: (typed: string) => unknown, keepAs?: string) {
  const [typed, setTyped, forget] = useKeptChange(keepAs, stored)
  const begun = { stored, store, typed, before: null, saved: null, isSaved: false }
  const latest = useRef<Latest>(begun)
  Object.assign(latest.current, { stored, store })
  const type = (text: string | null) => {
    Object.assign(latest.current, { typed: text, isSaved: false })
    setTyped(text)
  }
  const { current: save } = useRef(() => {
    const { typed, store, isSaved } = latest.current
    // Once for each text: who comes back to the app hours later mustn't undo what others wrote since.
    if (typed === null || isSaved) return
    Object.assign(latest.current, { isSaved: true, saved: typed })
    if (store(typed) !== false) forget()
  })
  useEffect(() => {
    const forget = beforeLeaving(() => {
      const { typed, stored, saved, isSaved } = latest.current
      const isOwn = stored.trim() === saved?.trim()
      if (typed !== null && !isSaved && !isOwn) latest.current.before = stored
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
    /** Whoever has left the app and come back gets the text of before, too, unless others have written since. */
    cancel() {
      const { stored, saved, before } = latest.current
      type(stored.trim() === saved?.trim() ? before : null)
    },
    /** For a field that stays when it is left. */
    end() {
      save()
      type(null)
    },
  }
}
