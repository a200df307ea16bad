import type { SetMigrationUserId } from './types'

export type * from './types'

export const setMigrationUserId: SetMigrationUserId = () => {}
