import type { LastWords } from './types'

const PREFIX = 'unwritten:'

const leaving = new Set<() => void>()

/** In the browser's small storage, which takes what it gets also of a page that closes. */
export const lastWords: LastWords = {
  whenLeaving(run) {
    leaving.add(run)
    return () => void leaving.delete(run)
  },

  get(path) {
    try {
      return localStorage.getItem(PREFIX + path) ?? ''
    } catch {
      return ''
    }
  },

  keep(path, text) {
    try {
      if (text) localStorage.setItem(PREFIX + path, text)
      else localStorage.removeItem(PREFIX + path)
    } catch {
      // It is too long, as no user's own change is, or the browser has no such storage.
    }
  },
}

// On the window it comes after whatever the app itself stores when it leaves the screen.
addEventListener('visibilitychange', () => {
  if (document.hidden) for (const run of leaving) run()
})
