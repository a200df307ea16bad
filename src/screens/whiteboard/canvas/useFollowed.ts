import { useSyncExternalStore } from 'react'
import type { Events } from '../../../app/events'

export const useFollowed = <Value>(source: Events, event: string, getValue: () => Value): Value =>
  useSyncExternalStore((update) => {
    source.on(event, update)
    return () => source.off(event, update)
  }, getValue)
