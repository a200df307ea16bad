import { NativeModules } from 'react-native'
import { SystemCanvas } from './SystemCanvas'
import type { Canvas as SystemView } from './types'

export type * from './types'

/** The view comes with its module, which a build may lack. */
export const Canvas: SystemView = NativeModules.VisualViewManager ? SystemCanvas : null
