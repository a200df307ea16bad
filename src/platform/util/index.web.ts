import type { ExitApp, SetLanguage } from './types'

export const setLanguage: SetLanguage = (code) => {
  document.documentElement.lang = code.replace('_', '-')
}

/** Browsers only let a script close the windows that it opened; any other one starts afresh. */
export const exitApp: ExitApp = () => {
  window.close()
  if (!window.closed) location.reload()
}
