import type { Page } from 'playwright-core'
import type { TestClient } from '../../service/testing/TestClient'
import { readDocuments } from '../../src/basics/disk/documentLines'
import { isEqual } from '../../src/basics/isEqual'

type Fields = Record<string, unknown>
type Document = Fields & { _id: string }

/** What people share, by the names that devices and the service have for it. */
const SHARED = {
  PROJECT: 'projects',
  GROUP: 'groups',
  TASK: 'tasks',
  PAPER: 'papers',
  PAPER_ITEM: 'paperItems',
  PROJECT_BOARD: 'projectBoards',
  PROJECT_BOARD_ITEM: 'projectBoardItems',
} as const

/** Devices note these for themselves: who changed what last, and how large a branch is drawn. */
const OWN = new Set(['lastUpdatedBy', 'lastUpdatedAt', 'width', 'height'])

/** Runs in the page: the texts of the app's files, by their paths. */
async function readFiles(): Promise<[path: string, text: string][]> {
  const resultOf = <T>(request: IDBRequest<T>) =>
    new Promise<T>((resolve) => {
      request.onsuccess = () => resolve(request.result)
    })
  const database = await resultOf(indexedDB.open('files'))
  const transaction = database.transaction(['names', 'chunks'])
  const [names, chunks] = [transaction.objectStore('names'), transaction.objectStore('chunks')]
  const [paths, files, keys, texts] = await Promise.all([
    resultOf(names.getAllKeys()),
    resultOf(names.getAll()) as Promise<number[]>,
    resultOf(chunks.getAllKeys()) as Promise<[number][]>,
    resultOf(chunks.getAll()) as Promise<string[]>,
  ])
  database.close()
  return paths.map((path, index) => [
    String(path),
    texts.filter((_, piece) => keys[piece]?.[0] === files[index]).join(''),
  ])
}

/** How the copy on a person's device differs from what the service would give them now. */
export async function compareCopy(
  page: Page,
  client: TestClient,
  { boards, maps }: { boards: string[]; maps: string[] },
): Promise<string[]> {
  const wanted = [
    ...boards.map((id) => `projectIds[]=${id}`),
    ...maps.map((id) => `paperIds[]=${id}`),
  ]
  const { body } = await client.call('GET', `/api/v2/init?${wanted.join('&')}`)
  const files = new Map(await page.evaluate(readFiles))
  return Object.entries(SHARED).flatMap(([type, key]) => {
    const text = files.get(`/documents/db/${type}.db`) ?? ''
    const held = readDocuments<Document>([text], () => {}).documents
    const records = (body[key] as Document[]).filter(({ deleted }) => !deleted)
    return records.flatMap((record) => {
      const copy = held.get(record._id)
      if (!copy) return [`${type} ${record._id} ${record.name ?? record.text} is missing`]
      // What is new has no list of reactions before the first one.
      const read = (name: string) => copy[name] ?? (name === 'reactions' ? [] : null)
      return Object.entries(record)
        .filter(([name, value]) => !OWN.has(name) && !isEqual(read(name), value ?? null))
        .map(([name, value]) => {
          const values = `${JSON.stringify(copy[name])}, not ${JSON.stringify(value)}`
          return `${type} ${record._id} has ${name} ${values}`
        })
    })
  })
}
