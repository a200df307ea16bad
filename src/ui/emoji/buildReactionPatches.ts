import { ServerTime } from '../../basics/serverTime'
import type { EntityAttributes } from '../../entities/BaseModel'
import { PatchBuilder } from '../../entities/PatchBuilder'
import type { Patch } from '../../entities/patchEngine'

interface OwnReaction {
  addedBy: string | undefined
  emoji: string
}

/** Adds or takes back a user's reaction in a list named `reactions`, where it stands once at most. */
export function buildReactionPatches(own: OwnReaction, isAdded: boolean): Patch[] {
  const patches = new PatchBuilder<EntityAttributes>()
  if (isAdded) patches.add('reactions', { ...own, addedAt: ServerTime.timestamp() }, { ...own })
  else patches.removeByObject('reactions', { ...own })
  return patches.getPatches()
}
