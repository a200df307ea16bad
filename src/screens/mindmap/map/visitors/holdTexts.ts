import { appInstance } from '../../../../app/appInstance'
import { lookForLostTexts } from '../../../../app/controller/words/lostTexts'
import type { EntityManager } from '../../../../entities/EntityManager'
import { findLeftTexts, holdOpen } from '../../../../models/words/leftTexts'
import { storeWaiting } from '../../../../ui/base/beforeLeaving'

/**
 * What visitors have typed has a place again once they know the password of the map. Returns what ends the
 * wait: where the place is still closed to them then, they can copy it.
 */
export function holdTexts({ user }: EntityManager): () => void {
  storeWaiting()
  const places = [...findLeftTexts(user?.id ?? '').values()].flat()
  const ends = places.map(holdOpen)
  return () => {
    for (const end of ends) end()
    if (appInstance.controller) lookForLostTexts(appInstance.controller)
  }
}
