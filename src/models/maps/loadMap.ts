import type { EntityManager } from '../../entities/EntityManager'

export const isMapLoaded = (id: string, entityManager: EntityManager): boolean =>
  entityManager.getCollection('PAPER').get(id)?.loaded === true

/** Fetches a mind map with its branches, unless the device holds them. It then holds them for good. */
export async function loadMap(
  id: string,
  entityManager: EntityManager,
  signal?: AbortSignal,
): Promise<void> {
  if (isMapLoaded(id, entityManager)) return
  const map = await entityManager.retrieveEntityAsync({ type: 'PAPER', id, force: true, signal })
  entityManager.setPaperLoaded(map, true)
}
