import type { Canvas as SystemView } from './types'

export type * from './types'

export const Canvas: SystemView = null
