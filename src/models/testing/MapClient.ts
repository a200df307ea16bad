import { TestClient } from '../../entities/testing/TestClient'
import { listPatches } from '../../sync/messages'
import type { PaperItemAttributes } from '../maps/branchAttributes'
import type { PaperItemModel } from '../maps/PaperItemModel'

type Items = Record<string, Partial<PaperItemAttributes>>

/** A client of the user "me" that holds the mind map "map" with these items, oldest first. */
export class MapClient extends TestClient {
  private readonly log = jest.spyOn(console, 'log').mockReturnValue()

  static async start(items: Items, paper: object = {}): Promise<MapClient> {
    const client = new MapClient()
    await client.start()
    client.hold('USER', { _id: 'me' })
    client.entityManager.user = client.entityManager.getCollection('USER').get('me') ?? null
    client.hold('PAPER', { _id: 'map', name: 'Plan', ...paper })
    Object.entries(items).forEach(([_id, attributes], index) => {
      const createdAt = `2024-01-01T00:00:00.${String(index).padStart(3, '0')}Z`
      client.hold('PAPER_ITEM', { _id, type: 'node', paperId: 'map', createdAt, ...attributes })
    })
    return client
  }

  hold(entityType: 'USER' | 'PAPER' | 'PAPER_ITEM' | 'TASK', attributes: object): void {
    this.entityManager.addEntity({ entityType, attributes: { ...attributes }, sendToServer: false })
  }

  get(id: string): PaperItemModel {
    const item = this.entityManager.getCollection('PAPER_ITEM').get(id)
    if (!item) throw new Error(`${id} is not held`)
    return item
  }

  /** What was refused since the last call. */
  takeRefusals(): unknown[][] {
    const calls = this.log.mock.calls.filter(([line]) => !/^(EM|Store|OMM):/.test(line))
    this.log.mockClear()
    return calls
  }

  /** Of every update sent since the last call: the id, and of each patch the path and the value. */
  takeSent(): unknown[] {
    return this.takeMessages().map((message) => [
      message.data.id,
      ...listPatches(message).map(({ path, value }) => [path, value]),
    ])
  }
}
