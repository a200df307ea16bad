import { useReducer } from 'react'
import { EventBus } from '../../app/eventBus'
import { useEntityListener } from './useEntityListener'

/**
 * Another number after each load of all data, which tells no listeners and may bring another store: what
 * depends on it is made anew.
 */
export function useLoadCount(): number {
  const [count, add] = useReducer((last: number) => last + 1, 0)
  useEntityListener(EventBus, 'em:user:set', add)
  return count
}
