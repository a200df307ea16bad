import { BenchClient } from '../../bench/BenchClient'
import { startService } from '../../service'
import { documentId } from '../../service/demo/documents'
import type { DocumentRecord } from '../../service/entities/records'
import { TestClient } from '../../service/testing/TestClient'
import type { EntityManager } from '../../src/entities/EntityManager'
import type { PaperItemAttributes } from '../../src/models/maps/branchAttributes'
import { writeInScripts } from './writeInScripts'

type Item = Partial<PaperItemAttributes>

/** Hangs the central ideas of all other maps on that of the first. */
function join(items: Item[], paperId: string): Item[] {
  const top = items.find((item) => item.type === 'mainidea' && item.paperId === paperId)
  const parentId = top?._id
  return items.map((item, index) => {
    if (item === top || item.type !== 'mainidea') return { ...item, paperId }
    const relative = { x: index % 2 === 0 ? 300 : -300, y: index }
    const listPosition = 1024 * (100 + index)
    return {
      ...item,
      type: 'node',
      paperId,
      parentId,
      relative,
      listPosition,
      nodeHeight: 'auto-h',
    }
  })
}

const SCRIPTS_ID = 'scripts'

/** A client that holds the mind maps of the demo user as a single one, and one in eight scripts. */
export async function loadMaps(): Promise<{ entityManager: EntityManager; paperIds: string[] }> {
  const service = await startService({ port: 0, dataDir: null })
  const demoClient = await TestClient.signIn(service)
  const { papers } = await demoClient.getInitialData()
  // The largest would dwarf all others, and templates come once a language.
  const own = papers.filter((paper: DocumentRecord) => paper.type === 'NORMAL')
  const ids: string[] = own
    .map((paper: DocumentRecord) => paper._id)
    .filter((id: string) => id !== documentId('range'))
  const query = ids.map((id) => `paperIds[]=${id}`).join('&')
  const { body } = await demoClient.call('GET', `/api/v2/init?${query}`)
  await service.close()

  const [paperId = ''] = ids
  const client = new BenchClient()
  await client.open()
  const { entityManager } = client
  const [paper] = body.papers.filter((each: DocumentRecord) => each._id === paperId)
  entityManager.loadEntities({
    data: {
      ...body,
      papers: [...body.papers, { ...paper, _id: SCRIPTS_ID }],
      paperItems: [...join(body.paperItems, paperId), ...writeInScripts(SCRIPTS_ID)],
    },
  })
  entityManager.user = entityManager.getCollection('USER').get(demoClient.userId) ?? null
  return { entityManager, paperIds: [paperId, SCRIPTS_ID] }
}
