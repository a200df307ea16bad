import { existsSync, mkdirSync, readFileSync, writeFileSync } from 'node:fs'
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
    write: (id, content) => writeFileSync(join(folder, id), content),
  }
}
