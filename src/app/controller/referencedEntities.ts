import type { BaseModel } from '../../entities/BaseModel'
import type { EntityType } from '../../entities/EntityTypes'
import { findAttributePatch, type Patch } from '../../entities/patchEngine'
import { person } from '../../models/attributeTypes'
import type { SyncMessage } from '../../sync/messages'
import { id, listOf, optional, record } from '../kinds'
import { log } from '../log'
import type { Controller } from './Controller'
import { inSession } from './session'
import { checkPlace } from './strayEntities'

type Reference = { type: EntityType; id: string }

const refer = (type: EntityType, ids: readonly (string | undefined)[]): Reference[] =>
  ids.flatMap((each) => (each ? [{ type, id: each }] : []))

const byValue = (type: EntityType) => (value: unknown) => refer(type, [id.read(value)])

const byUserId = (value: unknown) => refer('USER', [person.read(value)?.userId])

const importResult = record({ paperIds: optional(listOf(id)) })

const byPaperIds = (value: unknown) => refer('PAPER', importResult.read(value)?.paperIds ?? [])

type Pointer = { op: Patch['op']; path: string; read: (value: unknown) => Reference[] }

/** Which patches of an entity point to others. */
const pointers: Partial<Record<EntityType, Pointer>> = {
  GROUP: { op: 'UPDATE', path: '/parentId', read: byValue('GROUP') },
  TASK: { op: 'UPDATE', path: '/groupId', read: byValue('GROUP') },
  PROJECT: { op: 'ADD', path: '/members/_p0', read: byUserId },
  PAPER: { op: 'ADD', path: '/members/_p0', read: byUserId },
  PROJECT_BOARD: { op: 'ADD', path: '/members/_p0', read: byUserId },
  USER: { op: 'ADD', path: '/contacts/_p0', read: byUserId },
  IMPORT_JOB: { op: 'UPDATE', path: '/items/_p0/result', read: byPaperIds },
}

function getReferences({ type, data }: SyncMessage): Reference[] {
  if (type !== 'UPDATE_ENTITY' || !data.type) return []
  const pointer = pointers[data.type as EntityType]
  const named = ((data.patches ?? []) as Patch[]).flatMap(({ op, path, value }) =>
    path === pointer?.path && op === pointer.op ? pointer.read(value) : [],
  )
  return [{ type: data.type as EntityType, id: data.id as string }, ...named]
}

/**
 * A branch that isn't held belongs to a map that hasn't been opened, and comes with all others when it
 * is. There may be thousands, each a request that all other news wait for. Only one that has been
 * deleted and comes back may be missing from an open map.
 */
function isOfUnopenedMap({ entityManager }: Controller, { data }: SyncMessage): boolean {
  if (data.type !== 'PAPER_ITEM') return false
  const isBack = findAttributePatch((data.patches ?? []) as Patch[], 'deleted')?.value === false
  const isHeld = entityManager?.getCollection('PAPER_ITEM').get(data.id as string) !== undefined
  return !isHeld && !(isBack && entityManager?.getCollection('PAPER').some(({ loaded }) => loaded))
}

function isMissing({ entityManager }: Controller, { type, id }: Reference): boolean {
  if (!id || !entityManager?.hasCollection(type)) return false
  const held = entityManager.getCollection(type).get(id)
  return !held || held.get('dirty') === true
}

/**
 * Fetches, one after another, the entities that an update touches and that are not held. One that
 * can't be fetched is passed over.
 */
export function checkEntitiesReferencedInEntityMessage(
  controller: Controller,
  message: SyncMessage,
  callback: () => void,
): void {
  const named = isOfUnopenedMap(controller, message) ? [] : getReferences(message)
  const wanted = named.filter((reference) => isMissing(controller, reference))
  if (wanted.length === 0) {
    callback()
    return
  }
  log('CTRL: Getting referencedEntities', wanted)
  const next = (index: number) => {
    const reference = wanted[index]
    const { entityManager } = controller
    if (!reference || !entityManager) {
      callback()
      return
    }
    const onAnswer = (entity: BaseModel | null) => {
      controller.retrieveEntityRequest = null
      // The user may just have deleted the document in which it lies.
      if (entity) checkPlace(controller, entity)
      next(index + 1)
    }
    const success = inSession(controller, onAnswer, callback)
    const error = () => success(null)
    const request = entityManager.retrieveEntity({ ...reference, success, error })
    if (request) controller.retrieveEntityRequest = request
  }
  next(0)
}
