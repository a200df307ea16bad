import type { LastWords } from './types'

const PREFIX = 'unwritten:'

const leaving = new Set<() => void>()

/** The names of the texts that this page has asked for. */
const taken = new Set<string>()

/** In the browser's small storage, which takes what it gets also of a page that closes. */
export const lastWords: LastWords = {
  whenLeaving(run) {
    leaving.add(run)
    return () => void leaving.delete(run)
  },

  get(path) {
    taken.add(PREFIX + path)
    try {
      return localStorage.getItem(PREFIX + path) ?? ''
    } catch {
      return ''
    }
  },

  keep(path, text) {
    try {
      // When there is no room for the new text, the earlier one must not come back over later changes.
      localStorage.removeItem(PREFIX + path)
      if (text) store(PREFIX + path, text)
    } catch {
      // It is too long, as no user's own change is, or the browser has no such storage.
    }
  },
}

/** Makes room by dropping longer texts: they come from a load of all data, which is asked for again. */
function store(key: string, text: string): void {
  try {
    localStorage.setItem(key, text)
  } catch (error) {
    const kept = Object.entries<string>(localStorage).filter(([name]) => name.startsWith(PREFIX))
    const [longest] = kept.sort(([, a], [, b]) => b.length - a.length)
    if (!longest || longest[1].length <= text.length) throw error
    localStorage.removeItem(longest[0])
    store(key, text)
  }
}

// On the window it comes after whatever the app itself stores when it leaves the screen.
addEventListener('visibilitychange', () => {
  if (document.hidden) for (const run of leaving) run()
})

// Of a window that closes, a text may come after this one has gone on with its files. The next start would
// add it over later changes.
addEventListener('storage', ({ key, newValue }) => {
  if (key && newValue && taken.has(key)) localStorage.removeItem(key)
})
