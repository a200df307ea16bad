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

export const renewApp: RenewApp = async () => {
  // What a network answers that one has to sign in to names no entry.
  const [entry] = (await fetchPage()).match(ENTRY) ?? []
  if (entry && !document.querySelector(`script[src$="${entry}"]`)) location.reload()
}

export const askBeforeClosing: AskBeforeClosing = (isNeeded) => {
  const ask = (event: BeforeUnloadEvent) => {
    if (isNeeded()) event.preventDefault()
  }
  addEventListener('beforeunload', ask)
  return () => removeEventListener('beforeunload', ask)
}
