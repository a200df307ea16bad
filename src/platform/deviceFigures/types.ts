/** In bytes; null what the device doesn't tell. */
export interface DeviceFigures {
  totalMemory: number | null
  usedMemory: number | null
  totalStorage: number | null
  freeStorage: number | null
}

export type ReadDeviceFigures = () => Promise<DeviceFigures>
