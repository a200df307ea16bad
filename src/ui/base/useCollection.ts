import type { EntityType } from '../../entities/EntityTypes'
import type { CollectionOf } from '../../models/collections'
import { useEntityManager } from './useEntityManager'
import { useForceRender } from './useForceRender'

export { EntityTypes } from '../../entities/EntityTypes'

/**
 * All entities of a type. The view is drawn again at every change of any of them, so it suits what
 * counts or sums up a few; lists take `useLiveList`.
 */
export function useCollection<Type extends EntityType>(type: Type): CollectionOf<Type> {
  const collection = useEntityManager().getCollection(type)
  useForceRender(collection, 'add update change remove')
  return collection
}
