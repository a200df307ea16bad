import type { UserRecord } from '../entities/records'
import type { Store } from '../store/Store'
import { isMember } from './memberships'
import { knowsWhereabouts } from './whereabouts'

/** Remembers where somebody has spoken who isn't a member there. True for the first time. */
export function noteGuest(store: Store, paperId: unknown, userId: string): boolean {
  const map = store.get('PAPER', paperId as string)
  const paperIds = store.get('GUEST', userId)?.paperIds ?? []
  if (!map || isMember(map, userId) || paperIds.includes(map._id)) return false
  store.put('GUEST', { _id: userId, paperIds: [...paperIds, map._id] })
  return true
}

/** Cyrillic and Greek letters that are drawn like Latin ones, if only as capitals, each with that one. */
const LOOKALIKES = new Map(
  'аaвbеeѕsіiјjкkмmнhоoрpсcтtуyхxαaβbεeζzηhιiκkμmνnοoρpτtυyχx'
    .match(/../g)
    ?.map(([letter = '', latin = '']) => [letter, latin]),
)

/** Names that look alike to whoever reads them in passing. */
const simplify = (name: string) =>
  name
    .normalize('NFKC')
    // Also what is drawn as nothing, such as fillers and an empty braille pattern.
    .replace(/[\p{Z}\p{C}\p{Default_Ignorable_Code_Point}\u2800]/gu, '')
    .toLowerCase()
    .replace(/\P{ASCII}/gu, (letter) => LOOKALIKES.get(letter) ?? letter)

const getFirstWord = (name: string) => simplify(name.trim().split(/\s/, 1)[0] ?? '')

/**
 * Comments show the first word of a name only. Whoever has signed up keeps a name that shares no more than that:
 * they would be guests on all their boards.
 */
const soundsLike = ({ fullname, status }: UserRecord, name: string): boolean =>
  simplify(fullname) === simplify(name) ||
  (status === 'ANON' && getFirstWord(fullname) === getFirstWord(name))

/** Nobody on a map is to take a guest who is called like a member for that one. */
function isNamesake(store: Store, user: UserRecord, paperId: string): boolean {
  const { _id } = user
  const map = store.get('PAPER', paperId)
  if (!map || isMember(map, _id)) return false
  const members = [map.ownerUserId, ...map.members.map(({ userId }) => userId)]
  if (!members.some((id) => soundsLike(user, store.get('USER', id)?.fullname ?? ''))) return false
  // Colleagues may be called alike. They would be guests on all their boards.
  const owner = store.get('USER', map.ownerUserId)
  return !owner || !knowsWhereabouts(store, owner, _id)
}

/** What anybody may read. Who hasn't signed up is called by their address, which is for those who know them. */
export function getPublicName(store: Store, user: UserRecord): string {
  const { _id, fullname, status } = user
  if (status === 'PENDING') return fullname.replace(/@.*/, '')
  const { paperIds = [] } = store.get('GUEST', _id) ?? {}
  return paperIds.some((id) => isNamesake(store, user, id)) ? `${fullname} (guest)` : fullname
}
