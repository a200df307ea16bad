import { DEFAULT_ENTRY, type SecureStore, type StoredCredentials } from './types'

/** What is stored; hand the same entries to the next client of a test to restart a device. */
export type CredentialEntries = Map<string, StoredCredentials>

let entries: CredentialEntries = new Map()
let failure: Error | null = null
let spoiltService: string | null = null

export function useCredentials(stored: CredentialEntries = new Map()): CredentialEntries {
  entries = stored
  return entries
}

/** Until it is called without an error, no entry can be read or written. */
export function failSecureStore(error: Error | null = null): void {
  failure = error
}

/** The system's key for this entry is broken for good. Only its deletion needs none. */
export function spoilKey(service: string | null): void {
  spoiltService = service
}

async function open(service?: string): Promise<CredentialEntries> {
  if (failure) throw failure
  if (service !== undefined && service === spoiltService) throw new Error('Key user not found')
  return entries
}

export const secureStore: SecureStore = {
  async getPassword(service = DEFAULT_ENTRY) {
    return (await open(service)).get(service) ?? null
  },

  async setPassword(service, username, password) {
    const stored = await open(service)
    stored.set(service, { username, password })
  },

  async resetPassword(service) {
    const stored = await open()
    stored.delete(service)
  },

  prepare() {},
}
