import { useEntityManager } from '../base/useEntityManager'
import { useEntityValue } from '../base/useEntityValue'
import { mayReact } from './feedRights'
import type { FeedRowProps } from './feedRow'

type Place = Pick<FeedRowProps, 'task' | 'project'>

/**
 * Whether the user may change the reactions to an entry. A history stays open for long, and a reaction
 * that the service refuses makes the device load everything anew.
 */
export function useMayReact(place: Place, ask = mayReact): boolean {
  const entityManager = useEntityManager()
  return useEntityValue(place.project ?? place.task, 'change:permissions', () =>
    ask(place, entityManager),
  )
}
