import type { BaseModel, EntityAttributes } from '../../entities/BaseModel'
import type { EntityType } from '../../entities/EntityTypes'
import { PatchBuilder } from '../../entities/PatchBuilder'
import { TestClient } from '../../entities/testing/TestClient'
import type { ModelOf } from '../../models/collections'
import { Controller } from '../controller/Controller'

type Attributes = Record<string, unknown>

/** Entities by type and id. */
type Content = Partial<Record<EntityType, Record<string, Attributes>>>

/** A client whose controller hears its entities, while the user "me" is signed in. */
export class RulesClient extends TestClient {
  controller = this.createController()

  readonly errors = jest.spyOn(console, 'error').mockReturnValue().mockClear()

  override async start(): Promise<void> {
    jest.spyOn(console, 'log').mockReturnValue()
    await super.start()
    this.controller = this.createController()
    this.controller.entityManager = this.entityManager
    this.controller.outboundMessageManager = this.outbound
    this.controller.setupEntityEventListeners()
  }

  /** What follows from a change is never sent, and no rule fails. */
  async end(): Promise<void> {
    await this.written()
    expect(this.messages).toEqual([])
    expect(this.errors).not.toHaveBeenCalled()
  }

  /** Adds what is there from the beginning, which no rule hears. */
  async load(content: Content): Promise<void> {
    for (const [type, entities] of Object.entries(content)) {
      for (const [_id, attributes] of Object.entries(entities)) {
        this.entityManager.addEntity({
          entityType: type as EntityType,
          attributes: { _id, ...attributes },
          sendToServer: false,
          silent: true,
        })
      }
    }
    this.entityManager.user = this.entityManager.getCollection('USER').get('me') ?? null
    await this.written()
  }

  get<Type extends EntityType>(type: Type, id: string): ModelOf<Type> {
    const model = this.entityManager.getCollection(type).get(id)
    if (!model) throw new Error(`${type} ${id} is not held`)
    return model as ModelOf<Type>
  }

  /** A change that somebody else made. */
  change(entity: BaseModel, attributes: Attributes): void {
    const builder = new PatchBuilder<EntityAttributes>()
    for (const [name, value] of Object.entries(attributes)) builder.update(name, value)
    this.entityManager.updateEntity({ entity, patches: builder.getPatches(), sendToServer: false })
  }

  heldIds(type: EntityType): string[] {
    return this.entityManager.collections[type]?.map(({ id }) => id) ?? []
  }

  async storedIds(type: EntityType): Promise<string[]> {
    return (await this.stored(type)).map(({ _id }) => _id)
  }

  private createController(): Controller {
    return new Controller({ service: this.entityManager.service, authUrl: 'http://localhost' })
  }
}
