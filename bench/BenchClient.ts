import { Service } from '../src/api/Service'
import { Controller } from '../src/app/controller/Controller'
import { AppConfig } from '../src/basics/appConfig'
import { Store } from '../src/basics/disk/store'
import type { EntityManager } from '../src/entities/EntityManager'
import { noteReadRecords } from '../src/entities/olderRecords'
import {
  createMemoryFiles,
  type Files,
  useFiles as insertDisk,
  type MemoryFiles,
} from '../src/platform/files/index.node'
import { InboundMessageManager } from '../src/sync/InboundMessageManager'
import { OutboundMessageManager } from '../src/sync/OutboundMessageManager'
import { createPayload } from './entities'

const finished = <T>(ask: (done: (value: T) => void) => void) => new Promise<T>(ask)

/** A signed-in client with all its collections, listeners and rules, on a disk in memory. */
export class BenchClient {
  readonly controller = new Controller({
    service: new Service({
      serviceConf: AppConfig.services,
      sourceName: 'android',
      sourceVersion: '1.0.0',
      agent: 'bench',
      clientId: 'client',
    }),
    authUrl: AppConfig.services.auth.url,
  })

  constructor(readonly disk: MemoryFiles = createMemoryFiles()) {}

  /** A client that holds that many entities, all of them on its disk. */
  static async withEntities(count: number): Promise<BenchClient> {
    const client = new BenchClient()
    await client.open()
    const data = createPayload(count)
    await finished<void>((done) =>
      client.entityManager.loadEntities({ data, persistToDbCallback: done }),
    )
    noteReadRecords()
    await client.written()
    return client
  }

  get entityManager(): EntityManager {
    const { entityManager } = this.controller
    if (!entityManager) throw new Error('The client is not open')
    return entityManager
  }

  /** Opens the databases, as a start does. */
  async open(): Promise<void> {
    insertDisk(this.disk as Files)
    await finished<unknown>((done) => Store.setup(done))
    const { controller } = this
    const api = controller.service.api()
    const outbound = new OutboundMessageManager({ api })
    outbound.setUser({ id: 'me' })
    controller.outboundMessageManager = outbound
    controller.inboundMessageManager = new InboundMessageManager({ sequenceNumber: 0, api })
    await finished<unknown>((done) => outbound.setupDatabase(done))
    await finished<void>((done) => controller.setupEntityManager(done))
  }

  /** Loads all stored entities, also those that a start leaves until somebody asks for them. */
  async load(): Promise<void> {
    const { entityManager } = this
    await finished<void>((done) => entityManager.loadEntitiesFromDatabase(done))
    for (const type of entityManager.getCollectionKeys()) entityManager.getCollection(type).first()
  }

  /** Waits for the writes asked for so far: they are made in order, so one more comes last. */
  writesDone(): Promise<void> {
    const entity = this.entityManager.getCollection('TASK')?.last()
    if (!entity) return Promise.resolve()
    return finished((persistToDbCallback) => {
      const patches = [{ op: 'UPDATE' as const, path: '/size', value: 'LARGE' }]
      this.entityManager.updateEntity({ entity, patches, sendToServer: false, persistToDbCallback })
    })
  }

  /** Waits until nothing is marked as being written any more. */
  async written(): Promise<void> {
    do await new Promise<void>((resolve) => setImmediate(resolve))
    while (await finished<unknown>((done) => Store.get('dbUpdateInProgress', done)))
  }

  close(): void {
    this.controller.reset()
  }
}
