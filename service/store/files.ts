import { existsSync, mkdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs'
import { join } from 'node:path'

/** Uploaded files by the service's own ids. */
export interface FileStore {
  read(id: string): Buffer | null
  write(id: string, content: Buffer): void
}

export function createFileStore(folder: string | null): FileStore {
  if (folder === null) {
    const files = new Map<string, Buffer>()
    return {
      read: (id) => files.get(id) ?? null,
      write: (id, content) => void files.set(id, content),
    }
  }
  mkdirSync(folder, { recursive: true })
  return {
    read: (id) => (existsSync(join(folder, id)) ? readFileSync(join(folder, id)) : null),
    write: (id, content) => writeWhole(join(folder, id), content),
  }
}

/** What a full disk has cut off would keep the room that everybody's changes need. */
function writeWhole(path: string, content: Buffer): void {
  try {
    writeFileSync(path, content)
  } catch (error) {
    rmSync(path, { force: true })
    throw error
  }
}
