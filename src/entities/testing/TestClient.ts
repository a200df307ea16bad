import { Service } from '../../api/Service'
import type { ApiResponse } from '../../api/types'
import { Store } from '../../basics/disk/store'
import { addCollections } from '../../models/collections'
import { createMemoryFiles, useFiles as insertDisk } from '../../platform/files/index.node'
import type { QueuedMessage } from '../../sync/messages'
import { OutboundMessageManager } from '../../sync/OutboundMessageManager'
import type { EntityAttributes } from '../BaseModel'
import { EntityManager } from '../EntityManager'
import type { EntityType } from '../EntityTypes'

const NO_ANSWER: ApiResponse = { status: 0, body: null }

const url = 'http://localhost'

/**
 * The entity manager of a signed-in user "me" with its real databases and outbound queue, on a disk
 * in memory. Only the server is missing: `answers` says what it gives for each entity asked for.
 */
export class TestClient {
  disk = createMemoryFiles()
  outbound = this.createOutbound()
  entityManager = this.createManager()

  private readonly taken = new WeakSet<QueuedMessage>()

  /** By entity id. */
  readonly answers = new Map<string, ApiResponse>()

  /** The ids of the entities asked for, oldest first. */
  readonly requests: string[] = []

  async start(): Promise<void> {
    insertDisk(this.disk)
    await finished<unknown>((done) => Store.setup(done))
    await finished<unknown>((done) => this.outbound.setupDatabase(done))
    await finished<void>((done) => this.entityManager.setupDatabases(done))
  }

  /** Ends the process and starts the next one, which loads everything from disk. */
  async restart(): Promise<void> {
    this.disk = this.disk.restart()
    this.outbound = this.createOutbound()
    this.entityManager = this.createManager()
    await this.start()
    await finished<void>((done) => this.entityManager.loadEntitiesFromDatabase(done))
  }

  /** Waits until everything that is being written is on disk. */
  async written(): Promise<void> {
    await nextTurn()
    while (await finished<unknown>((done) => Store.get('dbUpdateInProgress', done))) {
      await nextTurn()
    }
  }

  /** What the database of a type holds, when all has been written. */
  async stored(type: EntityType): Promise<EntityAttributes[]> {
    await this.written()
    return finished((done) =>
      this.entityManager.databases[type]?.findAll((_, documents) => done(documents)),
    )
  }

  /** The messages that wait for the server, without what differs from run to run. */
  get messages(): Pick<QueuedMessage, 'type' | 'data'>[] {
    return this.outbound.messageQueue.map(({ type, data }) => ({ type, data }))
  }

  /** Those that have come since the last call: a later one may have taken the place of an earlier one. */
  protected takeMessages(): QueuedMessage[] {
    const messages = this.outbound.messageQueue.filter((message) => !this.taken.has(message))
    for (const message of messages) this.taken.add(message)
    return messages
  }

  private createOutbound(): OutboundMessageManager {
    const outbound = new OutboundMessageManager({ api: { sync: () => ({ abort() {} }) } })
    outbound.setUser({ id: 'me' })
    return outbound
  }

  private createManager(): EntityManager {
    const conf = { url }
    const service = new Service({
      serviceConf: {
        api: conf,
        auth: conf,
        webapp: conf,
        share: conf,
        account: conf,
        google: conf,
        evernote: conf,
        sns: conf,
      },
      sourceName: 'android',
      sourceVersion: '1.0.0',
      agent: 'test',
      clientId: 'client',
    })
    service.authToken = 'token'
    jest.spyOn(service.api(), 'getEntity').mockImplementation(({ entityId }, done) => {
      this.requests.push(entityId)
      const answer = structuredClone(this.answers.get(entityId) ?? NO_ANSWER)
      const timer = setImmediate(() => done(answer))
      return {
        abort() {
          clearImmediate(timer)
          done(NO_ANSWER)
        },
      }
    })
    const entityManager = new EntityManager({ service, outboundMessageManager: this.outbound })
    addCollections(entityManager)
    return entityManager
  }
}

const nextTurn = () => new Promise<void>((resolve) => setImmediate(resolve))

const finished = <T>(ask: (done: (value: T) => void) => void) => new Promise<T>(ask)
