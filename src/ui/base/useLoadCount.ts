import { EventBus } from '../../basics/eventBus'
import { createSharedState, useSharedState } from '../kit/sharedState'

const loads = createSharedState(0)

EventBus.on('em:user:set', () => loads.set(loads.get() + 1))

/**
 * Another number after each load of all data, for what has to be made anew then. What is only drawn anew
 * needs no more than `useEntityManager`.
 */
export const useLoadCount = (): number => useSharedState(loads)
