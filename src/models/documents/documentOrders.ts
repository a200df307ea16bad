import type { EntityAttributes } from '../../entities/BaseModel'
import type { EntityManager } from '../../entities/EntityManager'
import { PatchBuilder } from '../../entities/PatchBuilder'
import type { UserModel } from '../people/UserModel'
import type { DocumentCollection } from './DocumentCollection'
import type { DocumentModel } from './DocumentModel'

/** What a list of documents can be sorted by, in the order in which it is offered. */
const sortOptions = ['custom', 'alphabetical', 'created', 'opened', 'updated'] as const

export type SortOption = (typeof sortOptions)[number]

export interface SortChoice {
  sortBy: SortOption
  sortDirection: 'asc' | 'desc'
}

/** Documents that are equal in that order keep the one in which they come; so do all with "custom". */
export function sortDocuments<M extends DocumentModel>(
  documents: DocumentCollection<M>,
  { sortBy, sortDirection }: SortChoice,
  user: UserModel,
): readonly M[] {
  const { models } = orderBy(documents, sortBy, user)
  return sortDirection === 'asc' ? models : [...models].reverse()
}

function orderBy<M extends DocumentModel>(
  documents: DocumentCollection<M>,
  sortBy: SortOption,
  user: UserModel,
): DocumentCollection<M> {
  if (sortBy === 'alphabetical') return documents.orderByName()
  if (sortBy === 'created') return documents.orderByCreatedAt()
  if (sortBy === 'opened') return documents.orderByLastOpened(user)
  if (sortBy === 'updated') return documents.orderByLastUpdatedAt()
  return documents
}

/**
 * Keeps the order that the user has put their list into, given as it is shown. Documents that aren't in
 * it lose their places.
 */
export function storeOrder(
  shown: readonly DocumentModel[],
  direction: SortChoice['sortDirection'],
  entityManager: EntityManager,
): void {
  const { user } = entityManager
  const [first] = shown
  if (!user || !first) return
  const { placesAttribute, idName } = first.kind
  const held = (user.get(placesAttribute) ?? []) as readonly Record<string, unknown>[]
  const places = new Map(held.map((place) => [place[idName], place]))
  const ordered = direction === 'desc' ? [...shown].reverse() : shown
  const value = ordered.map(({ id }, listPosition) => ({
    ...(places.get(id) ?? { [idName]: id }),
    listPosition,
  }))
  const patches = new PatchBuilder<EntityAttributes>().update(placesAttribute, value)
  entityManager.updateEntity({ entity: user, patches: patches.getPatches() })
}
