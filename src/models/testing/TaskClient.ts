import { forgetDraftsOf } from '../../basics/disk/drafts'
import type { EntityType } from '../../entities/EntityTypes'
import { TestClient } from '../../entities/testing/TestClient'
import type { ModelOf } from '../collections'
import type { TaskModel } from '../tasks/TaskModel'

/** Attributes by entity type and id. */
type Content = Partial<Record<EntityType, Record<string, object>>>

type Sent = {
  id: string
  type: string
  patches?: { path: string; value: unknown }[]
  attributes?: Record<string, unknown>
}

/** A client of the user "me" that holds these entities, in memory only. */
export class TaskClient extends TestClient {
  constructor(content: Content = {}) {
    super()
    jest.spyOn(console, 'log').mockReturnValue()
    forgetDraftsOf('me')
    this.hold({ USER: { me: {} }, ...content })
    this.entityManager.user = this.get('USER', 'me')
  }

  hold(content: Content): void {
    for (const [type, entities] of Object.entries(content)) {
      const entityType = type as EntityType
      for (const [_id, attributes] of Object.entries(entities)) {
        const entity = { entityType, attributes: { _id, ...attributes }, sendToServer: false }
        this.entityManager.addEntity(entity)
      }
    }
  }

  get<Type extends EntityType>(type: Type, id: string): ModelOf<Type> {
    const model = this.entityManager.getCollection(type).get(id)
    if (!model) throw new Error(`${type} ${id} is not held`)
    return model as ModelOf<Type>
  }

  get task(): TaskModel {
    return this.get('TASK', 'task')
  }

  /** What was sent since the last call: of an update the id, and of each patch the path and value. */
  takeSent(): unknown[] {
    return this.takeMessages().map(({ data }) => {
      const { id, type, patches, attributes } = data as Sent
      return patches ? [id, ...patches.map(({ path, value }) => [path, value])] : [type, attributes]
    })
  }
}
