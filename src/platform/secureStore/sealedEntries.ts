import type { StoredCredentials } from './types'

/*
 * Entries in the browser's database, each encrypted with a key of its own that the browser never hands
 * out: whoever copies the files of the page can't read them elsewhere.
 */
interface SealedEntry {
  key: CryptoKey
  iv: Uint8Array<ArrayBuffer>
  data: ArrayBuffer
}

const ENTRIES = 'entries'
const CIPHER = 'AES-GCM'

let opening: Promise<IDBDatabase> | null = null

function open(): Promise<IDBDatabase> {
  opening ??= openDatabase().catch((error) => {
    opening = null
    throw error
  })
  return opening
}

async function openDatabase(): Promise<IDBDatabase> {
  const request = indexedDB.open('credentials', 1)
  request.onupgradeneeded = () => {
    request.result.createObjectStore(ENTRIES)
  }
  const database = await resultOf(request)
  database.onclose = () => {
    opening = null
  }
  return database
}

function resultOf<T>(request: IDBRequest<T>): Promise<T> {
  return new Promise((resolve, reject) => {
    request.onsuccess = () => resolve(request.result)
    request.onerror = () => reject(request.error)
  })
}

async function change(run: (entries: IDBObjectStore) => void): Promise<void> {
  const transaction = (await open()).transaction(ENTRIES, 'readwrite')
  run(transaction.objectStore(ENTRIES))
  await new Promise<void>((resolve, reject) => {
    transaction.oncomplete = () => resolve()
    transaction.onabort = () => reject(transaction.error)
  })
}

export const sealedEntries = {
  /** Null when there is none, and when it can't be decrypted. */
  async read(service: string): Promise<StoredCredentials | null> {
    const entries = (await open()).transaction(ENTRIES).objectStore(ENTRIES)
    const entry = await resultOf<SealedEntry | undefined>(entries.get(service))
    if (!entry) return null
    try {
      const { key, iv, data } = entry
      const text = await crypto.subtle.decrypt({ name: CIPHER, iv }, key, data)
      return JSON.parse(new TextDecoder().decode(text)) as StoredCredentials
    } catch {
      return null
    }
  },

  async write(service: string, credentials: StoredCredentials): Promise<void> {
    const key = await crypto.subtle.generateKey({ name: CIPHER, length: 256 }, false, [
      'encrypt',
      'decrypt',
    ])
    const iv = crypto.getRandomValues(new Uint8Array(12))
    const text = new TextEncoder().encode(JSON.stringify(credentials))
    const data = await crypto.subtle.encrypt({ name: CIPHER, iv }, key, text)
    await change((entries) => entries.put({ key, iv, data } satisfies SealedEntry, service))
  },

  remove: (service: string): Promise<void> => change((entries) => entries.delete(service)),
}
