import { EventBus } from '../../app/eventBus'
import { registerStats, type Stats as RunningStats } from '../../app/stats'
import type { EntityManager } from '../../entities/EntityManager'
import { statsListeners } from './statsListeners'

/** Counts for one user what decides when the app asks to be rated. Without a user it counts nothing. */
export class Stats implements RunningStats {
  readonly entityManager: EntityManager | null
  /** What the user's keys in the `Store` begin with. */
  readonly userKey: string | null
  readonly listeners = { ...statsListeners }

  constructor(entityManager?: EntityManager) {
    const user = entityManager?.user
    this.entityManager = entityManager ?? null
    this.userKey = user ? `stats[${user.id}]` : null
    for (const [event, handler] of Object.entries(this.listeners)) EventBus.on(event, handler, this)
  }

  destroy(): void {
    for (const [event, handler] of Object.entries(this.listeners)) EventBus.off(event, handler, this)
  }
}

/** To be called before the app starts: from then on every load of a user has its counters. */
export function installStats(): void {
  registerStats((entityManager) => new Stats(entityManager))
}
