import { MemoryFiles, type MemoryFilesOptions } from './memoryFiles'
import type { ClaimFiles, Files, WhenFilesFree } from './types'

export type { MemoryFiles, MemoryFilesOptions } from './memoryFiles'
export type * from './types'

/** A disk in memory, which survives a simulated restart and can fail or lose power. */
export function createMemoryFiles(options?: MemoryFilesOptions): MemoryFiles {
  return new MemoryFiles(options)
}

export let files: Files = createMemoryFiles()

/** Puts another disk, or the next process's view of one, in place of the current one. */
export function useFiles(disk: Files): void {
  files = disk
}

export const claimFiles: ClaimFiles = async () => true

export const whenFilesFree: WhenFilesFree = async () => {}
