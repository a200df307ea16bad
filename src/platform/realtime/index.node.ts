import { createPubnub } from './createPubnub'
import type { CreateRealtimeClient } from './types'

export type * from './types'

let create: CreateRealtimeClient = createPubnub

/** Puts a stand-in in place of the real-time service; without an argument the real one is back. */
export function useRealtime(standIn: CreateRealtimeClient = createPubnub): void {
  create = standIn
}

export const createRealtimeClient: CreateRealtimeClient = (settings) => create(settings)
