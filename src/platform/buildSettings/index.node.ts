import debug from '../../../config/debug.json'
import type { ReadBuildSettings } from './types'

/** Tests and tools use the local defaults. */
export const readBuildSettings: ReadBuildSettings = () => debug
