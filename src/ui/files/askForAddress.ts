import type { BaseModel } from '../../entities/BaseModel'
import type { EntityManager } from '../../entities/EntityManager'
import type { EntityType } from '../../entities/EntityTypes'

/** Whatever has files: the service finds it by its type and id. */
export type EntityWithFiles = Pick<BaseModel, 'entityType' | 'id'>

/** Asks the service where a file is to be had right now. Gives null when that isn't known. */
export function askForAddress(
  { entityType, id }: EntityWithFiles,
  attachmentId: string,
  done: (address: string | null) => void,
  entityManager: EntityManager,
): void {
  entityManager
    .getAPI()
    .getDownloadLocation(entityType as EntityType, id, attachmentId, ({ status, body }) => {
      const { url } = (body ?? {}) as { url?: unknown }
      // Behind an attachment may be any address that somebody has written.
      const isOnWeb = status === 200 && typeof url === 'string' && /^https?:\/\//i.test(url)
      done(isOnWeb ? url : null)
    })
}
