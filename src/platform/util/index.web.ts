import type { AskBeforeClosing, ExitApp, RenewApp, SetLanguage } from './types'

export const setLanguage: SetLanguage = (code) => {
  document.documentElement.lang = code.replace('_', '-')
}

/** Browsers only let a script close the windows that it opened; any other one starts afresh. */
export const exitApp: ExitApp = () => {
  window.close()
  if (!window.closed) location.reload()
}

/** The page names it after what it holds. */
const ENTRY = /\/index-[\da-f]{32}\.js/

/** In milliseconds. A later answer would come while the user is at work. */
const PATIENCE = 10_000

async function fetchPage(): Promise<string> {
  try {
    const signal = AbortSignal.timeout(PATIENCE)
    return await (await fetch(location.href, { cache: 'no-cache', signal })).text()
  } catch {
    return ''
  }
}

/**
 * In milliseconds, between one renewal and the next. Servers that change over may give old and new pages in
 * turns, and whoever is asked by the browser whether to stay isn't asked again at once.
 */
const PAUSE = 60_000

const isReloaded = () =>
  performance
    .getEntriesByType('navigation')
    .some((start) => (start as PerformanceNavigationTiming).type === 'reload')

/** By the page's own clock, which begins anew with each reload. */
let nextRenewal = isReloaded() ? PAUSE : 0

export const renewApp: RenewApp = async (isBroken = false, isAwaited = () => true) => {
  if (performance.now() < nextRenewal) return
  // What a network answers that one has to sign in to names no entry.
  const [entry] = (await fetchPage()).match(ENTRY) ?? []
  if (!entry || !isAwaited()) return
  if (!isBroken && document.querySelector(`script[src$="${entry}"]`)) return
  nextRenewal = performance.now() + PAUSE
  location.reload()
}

export const askBeforeClosing: AskBeforeClosing = (isNeeded) => {
  const ask = (event: BeforeUnloadEvent) => {
    if (isNeeded()) event.preventDefault()
  }
  addEventListener('beforeunload', ask)
  return () => removeEventListener('beforeunload', ask)
}
