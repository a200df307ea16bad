import { ServerTime } from '../../api/serverTime'
import type { EntityManager } from '../../entities/EntityManager'
import { PatchBuilder } from '../../entities/PatchBuilder'
import type { ProjectModel } from '../../models/boards/ProjectModel'
import type { UserAttributes } from '../../models/people/UserModel'

/** Puts the board first among those that the user opened last. Templates have no place there. */
export function noteOpening(entityManager: EntityManager, project: ProjectModel): void {
  const { user } = entityManager
  if (!user || !project.isTypeNormal()) return
  const patches = new PatchBuilder<UserAttributes>()
    .updateByKey('projectSettings2', project.id, 'lastOpenedAt', ServerTime.timestamp())
    .getPatches()
  entityManager.updateEntity({ entity: user, patches })
}
