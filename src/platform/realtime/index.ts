import { createWhenLoaded } from './createWhenLoaded'
import type { CreateRealtimeClient } from './types'

export type * from './types'

const loadPackage = async () => (await import('./phone/createPubnub')).createPubnub

export const createRealtimeClient: CreateRealtimeClient = (settings) =>
  createWhenLoaded(loadPackage, settings)
