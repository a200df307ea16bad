import type { ApiResponse, RequestHandle } from '../../../api/types'
import type { EntityManager } from '../../../entities/EntityManager'
import { logError, warn } from '../../../log'
import { googleContacts } from '../../../platform/googleContacts'
import { normaliseAddress } from './addresses'

export interface GoogleContact {
  email: string
  fullname?: string | null
}

interface GoogleContactsLoad {
  onLoaded: (contacts: readonly GoogleContact[]) => void
  /** The contacts can't be had. */
  onFailed: () => void
  /** The user hasn't agreed, or couldn't. */
  onRefused: () => void
}

type Answer = { contacts?: unknown; authorizeUrl?: unknown }

const hasAddress = (contact: unknown): contact is GoogleContact =>
  typeof (contact as Partial<GoogleContact> | null)?.email === 'string'

/** Somebody may stand in an address book twice. */
function readContacts(contacts: readonly unknown[]): GoogleContact[] {
  const byAddress = new Map<string, GoogleContact>()
  for (const contact of contacts.filter(hasAddress)) {
    const email = normaliseAddress(contact.email)
    if (email && !byAddress.has(email)) byAddress.set(email, { ...contact, email })
  }
  return [...byAddress.values()]
}

/**
 * Fetches the user's Google contacts. Where the service has no access to them yet, the user is asked
 * for it first. Returns what ends it; nothing is called afterwards.
 */
export function loadGoogleContacts(
  { onLoaded, onFailed, onRefused }: GoogleContactsLoad,
  entityManager: EntityManager,
): () => void {
  let isOver = false
  let request: RequestHandle | undefined

  const fetch = () => {
    request = entityManager.getGoogle().getGoogleContacts(({ body }: ApiResponse) => {
      if (isOver) return
      const { contacts, authorizeUrl } = (body ?? {}) as Answer
      if (authorizeUrl) void authorize()
      else if (!Array.isArray(contacts)) onFailed()
      else onLoaded(readContacts(contacts))
    })
  }

  const authorize = async () => {
    if (!googleContacts.isAvailable()) {
      logError('Could not find conf.google.clientId')
      onFailed()
      return
    }
    const code = await googleContacts.authorize().catch((error: unknown) => {
      warn('Google contacts: the sign-in failed', error)
      return null
    })
    if (isOver) return
    if (code) handOver(code)
    else onRefused()
  }

  const handOver = (code: string) => {
    const state = JSON.stringify({ userId: entityManager.user?.id })
    request = entityManager.getAuth().googleContactsCallback({ state, code }, ({ status }) => {
      if (isOver) return
      if (status === 200) fetch()
      else onFailed()
    })
  }

  fetch()
  return () => {
    isOver = true
    request?.abort()
  }
}

/** Those whom the user can still invite and whose name or address holds the text. */
export function filterGoogleContacts(
  contacts: readonly GoogleContact[],
  known: ReadonlySet<string>,
  text: string,
): GoogleContact[] {
  const wanted = text.trim().toLowerCase()
  return contacts.filter(
    ({ email, fullname }) =>
      !known.has(email) && (email.includes(wanted) || fullname?.toLowerCase().includes(wanted)),
  )
}
