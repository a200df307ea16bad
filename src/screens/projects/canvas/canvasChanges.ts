import type { BaseModel } from '../../../entities/BaseModel'
import type { EntityManager } from '../../../entities/EntityManager'
import { type AnyPatchBuilder, PatchBuilder } from '../../../entities/PatchBuilder'
import { log, warn } from '../../../log'
import { listPositions } from '../../../models/tasks/order/listPositions'

/** What the canvas tells of an entity: its attributes by their names. */
export interface CanvasRecord {
  _id: string
  /** "task", "group", "user" or "dependency". */
  entityName: string
  groupId?: string | null
  position?: unknown
  [attribute: string]: unknown
}

const TYPES = { task: 'TASK', group: 'GROUP', user: 'USER' } as const

export function addDependency(record: CanvasRecord, entityManager: EntityManager): void {
  const { _id, predecessorTaskId, successorTaskId, projectId } = record
  const createdBy = entityManager.user?.id
  entityManager.addEntity({
    entityType: 'DEPENDENCY',
    attributes: { _id, predecessorTaskId, successorTaskId, projectId, createdBy },
  })
}

export function deleteDependency({ _id }: CanvasRecord, entityManager: EntityManager): void {
  const entity = entityManager.getCollection('DEPENDENCY').get(_id)
  if (!entity) return
  const patches = new PatchBuilder<{ deleted: boolean }>().update('deleted', true).getPatches()
  entityManager.updateEntity({ entity, patches })
}

/** Applies and sends what the user has changed on the canvas. Tells whether there was anything. */
export function applyChanges(
  records: readonly Partial<CanvasRecord>[],
  entityManager: EntityManager,
): boolean {
  const applied = records.filter((record) => {
    const { _id, entityName } = record
    if (!_id || !entityName) {
      log('no id or type set when sending update from native')
      return false
    }
    const type = Object.hasOwn(TYPES, entityName) ? TYPES[entityName as keyof typeof TYPES] : null
    const entity: BaseModel | undefined = type
      ? (entityManager.getCollection(type).get(_id) as BaseModel | undefined)
      : undefined
    if (!entity) {
      log('Ingoring update could not find entity for', entityName, _id)
      return false
    }
    const patches = describeChange(entity, record as CanvasRecord, entityManager)
    if (patches.empty()) return false
    entityManager.updateEntity({ entity, patches: patches.getPatches() })
    return true
  })
  return applied.length > 0
}

function describeChange(
  entity: BaseModel,
  { _id, entityName, ...attributes }: CanvasRecord,
  entityManager: EntityManager,
): AnyPatchBuilder {
  const patches: AnyPatchBuilder = new PatchBuilder()
  for (const [name, value] of Object.entries(attributes)) {
    if (name === 'projectSettings2') addSetting(patches, value)
    else if (name !== 'groupId') patches.update(name, value)
    else if (entityName !== 'task') patches.update('parentId', value)
    else {
      const projectId = entity.get('projectId' as never) as string | null
      const options = { projectId, ignoreTaskId: _id, entityManager }
      const position = listPositions.calculateNextTaskGroupListPosition(options)
      patches.update('groupId', value).update('projectListPosition', position)
    }
  }
  return patches
}

/** The user's own state of a board. */
function addSetting(patches: AnyPatchBuilder, setting: unknown): void {
  const { projectId, subkey, value } = (setting ?? {}) as Record<string, unknown>
  if (typeof projectId !== 'string' || typeof subkey !== 'string' || value == null) {
    warn('Wrong projectSettings2 patch, projectId, subkey and value are required')
    return
  }
  patches.updateByKey('projectSettings2', projectId, subkey, value)
}
