export { createPubnub as createRealtimeClient } from './createPubnub'
export type * from './types'
