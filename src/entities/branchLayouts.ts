import { isEqual } from '../basics/isEqual'
import { type BranchPlace, getPlaces } from '../sync/branchPlaces'
import type { SyncMessage } from '../sync/messages'
import type { BaseModel } from './BaseModel'
import type { EntityManager } from './EntityManager'
import type { Patch } from './patchEngine'

/*
 * Where the branches of a mind map stand changes without a new version of them, since a layout moves
 * thousands at once. So what counts for places is the order of the messages.
 */

/** What a place consists of. */
const PLACE_ATTRIBUTES = ['relative', 'controlPoints', 'coverImage'] as const

export const pickPlace = (record: Record<string, unknown>): Record<string, unknown> =>
  Object.fromEntries(
    PLACE_ATTRIBUTES.flatMap((name) => (name in record ? [[name, record[name]]] : [])),
  )

/** Whether a branch stands elsewhere in a record of the same version. */
export const hasOtherPlace = (held: BaseModel, record: Record<string, unknown>): boolean =>
  held.entityType === 'PAPER_ITEM' &&
  Object.entries(pickPlace(record)).some(([name, value]) => !isEqual(held.get(name) ?? null, value))

export const isOfPlace = ({ path }: Patch): boolean =>
  PLACE_ATTRIBUTES.some((name) => path === `/${name}` || path.startsWith(`/${name}/`))

/** A branch whose picture has been taken away meanwhile doesn't get a part of one. */
export function getPlacePatches(place: BranchPlace, picture: unknown): Patch[] {
  const { relative, controlPoints, coverImage = {} } = place
  const patches: Patch[] = [{ op: 'UPDATE', path: '/relative', value: relative }]
  if (controlPoints !== undefined) {
    patches.push({ op: 'UPDATE', path: '/controlPoints', value: controlPoints })
  }
  if (Object.keys(picture ?? {}).length === 0) return patches
  for (const name of ['position', 'rotation'] as const) {
    const value = coverImage[name]
    if (value !== undefined) patches.push({ op: 'UPDATE', path: `/coverImage/${name}`, value })
  }
  return patches
}

/** Longer than an answer is on its way. */
const MEMORY = 120_000

type Heard = { place: BranchPlace; paperId: unknown; at: number; clientId: string }

const heardBy = new WeakMap<EntityManager, Map<string, Heard>>()

/**
 * Remembers a layout for a while: an answer that is on its way may be older, and whatever loads the
 * branch then applies it once more.
 */
export function rememberPlaces(
  entityManager: EntityManager,
  { type, clientId, data }: SyncMessage,
): void {
  const now = Date.now()
  const heard = heardBy.get(entityManager) ?? new Map<string, Heard>()
  heardBy.set(entityManager, heard)
  for (const [id, { at }] of heard) {
    if (now - at < MEMORY) break
    heard.delete(id)
  }
  for (const place of getPlaces({ type, data })) {
    heard.delete(place.paperItemId)
    heard.set(place.paperItemId, { place, paperId: data.paperId, at: now, clientId })
  }
}

/** The branch has been moved by a change that raised its version: older answers are known by that. */
export const forgetPlace = (entityManager: EntityManager, id: string): void => {
  heardBy.get(entityManager)?.delete(id)
}

/**
 * The user loses the map or gets it back: others may have moved its branches in between, of which this
 * client hears nothing.
 */
export function forgetPlacesOf(entityManager: EntityManager, paperId: string): void {
  const heard = heardBy.get(entityManager)
  for (const [id, place] of heard ?? []) if (place.paperId === paperId) heard?.delete(id)
}

/** All data are replaced by newer ones. */
export const forgetPlaces = (entityManager: EntityManager): void => {
  heardBy.delete(entityManager)
}

export const hasRememberedPlaces = (entityManager: EntityManager): boolean =>
  heardBy.has(entityManager)

/** Whether a layout of this client has moved the branch in the last few milliseconds. */
export function wasJustPlaced(
  entityManager: EntityManager,
  id: string,
  { clientId, ms }: { clientId: string; ms: number },
): boolean {
  const heard = heardBy.get(entityManager)?.get(id)
  return heard?.clientId === clientId && Date.now() - heard.at < ms
}

export function getRememberedPlace(
  entityManager: EntityManager,
  id: string,
): BranchPlace | undefined {
  const heard = heardBy.get(entityManager)?.get(id)
  return heard && Date.now() - heard.at < MEMORY ? heard.place : undefined
}
