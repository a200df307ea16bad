import { createWhenLoaded } from './createWhenLoaded'
import type { CreateRealtimeClient } from './types'

export type * from './types'

const loadPackage = async () => (await import('./createPubnub')).createPubnub

export const createRealtimeClient: CreateRealtimeClient = (settings) =>
  createWhenLoaded(loadPackage, settings)
