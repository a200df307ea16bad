import { useEntityManager } from '../base/useEntityManager'
import { useEntityValue } from '../base/useEntityValue'
import { type FeedPlace, mayReact } from './feedRights'

/**
 * Whether the user may change the reactions to an entry. A history stays open for long, and a reaction
 * that the service refuses makes the device load everything anew.
 */
export function useMayReact(place: FeedPlace, ask = mayReact): boolean {
  const entityManager = useEntityManager()
  return useEntityValue(place.project ?? place.task, 'change:permissions', () =>
    ask(place, entityManager),
  )
}
