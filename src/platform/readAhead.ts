import type { ClaimedDisk } from './files/diskContents'
import type { Press } from './firstPicture/keptPicture'
import type { StoredCredentials } from './secureStore/types'

/**
 * What the script in a browser page's head has begun to read while the app's code was still on its way
 * (`src/pageHead.ts`). Each is taken by its first reader.
 */
interface ReadAhead {
  disk: ClaimedDisk
  credentials: { service: string; entry: Promise<StoredCredentials | null> }
  presses: Press[]
}

declare global {
  var readAhead: Partial<ReadAhead> | undefined
}

export function takeReadAhead<Name extends keyof ReadAhead>(
  name: Name,
): ReadAhead[Name] | undefined {
  const taken = globalThis.readAhead?.[name]
  delete globalThis.readAhead?.[name]
  return taken
}
