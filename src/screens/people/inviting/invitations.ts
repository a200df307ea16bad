import { chunk } from '../../../basics/chunk'
import type { EntityManager } from '../../../entities/EntityManager'
import { Tracking } from '../../../entities/Tracking'
import { INVITED_TOGETHER } from '../../../models/people/tellOfTooManyInvitations'
import type { UserContact } from '../../../models/people/userAttributes'
import type { ProcessedCallback } from '../../../sync/messages'
import { isAddress, normaliseAddress } from './addresses'

function listAddresses(
  isWanted: (contact: UserContact) => boolean,
  entityManager: EntityManager,
): Set<string> {
  const users = entityManager.getCollection('USER')
  const contacts = entityManager.user?.get('contacts') ?? []
  return new Set(
    contacts
      .filter(isWanted)
      .map(({ userId }) => normaliseAddress(users.get(userId)?.get('email')))
      .filter(Boolean),
  )
}

/** Whom the user can't invite: all contacts, also hidden and blocked ones, and the user. */
export function listKnownAddresses(entityManager: EntityManager): ReadonlySet<string> {
  const known = listAddresses(() => true, entityManager)
  const own = normaliseAddress(entityManager.user?.get('email'))
  return own ? known.add(own) : known
}

/** The address in a search that found no chat, if it may be one of somebody to invite. */
export function findInvitable(searchText: string, entityManager: EntityManager): string | null {
  const address = normaliseAddress(searchText)
  if (!isAddress(address)) return null
  const isUnwanted = ({ hidden, blockedBy }: UserContact) => Boolean(hidden || blockedBy)
  return listAddresses(isUnwanted, entityManager).has(address) ? null : address
}

/** The server makes them contacts, and sends them a mail. Each of its answers is passed on. */
export function invite(
  addresses: readonly string[],
  entityManager: EntityManager,
  processedCallback?: ProcessedCallback,
): void {
  for (const emails of chunk(addresses, INVITED_TOGETHER)) {
    entityManager.queueCustomMessage({
      messageType: 'ADD_CONTACTS',
      data: { emails },
      processedCallback,
    })
  }
  Tracking.track('invite contact', { count: addresses.length })
}

/** What a typed address is. It is taken as typed: the server puts it in order. */
export function checkTypedAddress(
  text: string,
  entityManager: EntityManager,
): 'EMPTY' | 'KNOWN' | 'INVALID' | 'NEW' {
  const address = normaliseAddress(text)
  if (!address) return 'EMPTY'
  if (listKnownAddresses(entityManager).has(address)) return 'KNOWN'
  // With a blank inside it, nobody would get the mail.
  return /^[^@\s]+@[^@\s]+$/.test(address) ? 'NEW' : 'INVALID'
}
