import { totalMemory } from 'expo-device'
import { Paths } from 'expo-file-system'
import { readHeap } from './readHeap'
import type { ReadDeviceFigures } from './types'

export type * from './types'

export const readDeviceFigures: ReadDeviceFigures = async () => ({
  totalMemory,
  usedMemory: readHeap().used,
  totalStorage: Paths.totalDiskSpace,
  freeStorage: Paths.availableDiskSpace,
})
