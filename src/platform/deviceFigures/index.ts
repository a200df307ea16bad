import { totalMemory } from 'expo-device'
import { Paths } from 'expo-file-system'
import type { ReadDeviceFigures } from './types'

export type * from './types'

export const readDeviceFigures: ReadDeviceFigures = async () => ({
  totalMemory,
  usedMemory: null,
  totalStorage: Paths.totalDiskSpace,
  freeStorage: Paths.availableDiskSpace,
})
