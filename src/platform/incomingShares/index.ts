export { noShares as incomingShares } from './noShares'
export type * from './types'
