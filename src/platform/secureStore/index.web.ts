import { DEFAULT_ENTRY, type SecureStore, type StoredCredentials } from './types'

/*
 * A browser has no store that other scripts of the page can't read. Session storage is the
 * narrowest one that survives a reload: each window has its own, it never reaches the app's
 * database files, and it is gone when the window closes.
 */
const keyOf = (service: string) => `credentials.${service}`

export const secureStore: SecureStore = {
  async getPassword(service = DEFAULT_ENTRY) {
    const text = sessionStorage.getItem(keyOf(service))
    return text ? (JSON.parse(text) as StoredCredentials) : null
  },

  async setPassword(service, username, password) {
    sessionStorage.setItem(keyOf(service), JSON.stringify({ username, password }))
  },

  async resetPassword(service) {
    sessionStorage.removeItem(keyOf(service))
  },
}
