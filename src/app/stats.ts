import type { EntityManager } from '../entities/EntityManager'

/** The counters that decide when the app asks to be rated; they listen until they are destroyed. */
export interface Stats {
  destroy(): void
}

type CreateStats = (entityManager?: EntityManager) => Stats

const SILENT: Stats = { destroy: () => {} }

let create: CreateStats = () => SILENT

/** The module that counts hands itself over, because it stands above the sync core. */
export function registerStats(createRegistered: CreateStats): void {
  create = createRegistered
}

/** Without an entity manager the counters are the device's, else the signed-in user's. */
export const createStats: CreateStats = (entityManager) => create(entityManager)
