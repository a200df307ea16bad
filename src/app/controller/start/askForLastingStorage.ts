import { Store } from '../../../basics/disk/store'
import type { UserModel } from '../../../models/people/UserModel'
import { files } from '../../../platform/files'

const KEY = 'askedForLastingStorage'

/**
 * A browser that is short of room removes what pages keep, and so may one that the user hasn't opened
 * for a while: unsent work too. Some ask the user whether it may stay, so that happens once a device.
 */
export function askForLastingStorage(user: UserModel): void {
  if (!files.askToKeep || user.isAnonUser() || Store.read(KEY)) return
  Store.set(KEY, true)
  files.askToKeep()
}
