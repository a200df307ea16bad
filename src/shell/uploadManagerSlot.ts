import { log } from '../app/log'
import type { EntityManager } from '../entities/EntityManager'
import { UploadManager } from '../ui/upload/UploadManager'

/** There is one upload queue a process, whatever becomes of the views. */
let current: UploadManager | undefined

/** A load may have built a new store: uploads into the old one would be lost. */
export function setUpUploadManager(entityManager: EntityManager): UploadManager {
  if (current && !current.destroyed && current.entityManager === entityManager) {
    log('App: Using existing UploadManager')
    return current
  }
  destroyUploadManager()
  log('App: Setting up UploadManager')
  current = new UploadManager({ entityManager })
  return current
}

export function destroyUploadManager(): void {
  if (!current) return
  log('App: Destroying UploadManager')
  current.destroy()
  current = undefined
}
