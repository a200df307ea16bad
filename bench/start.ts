import type { MemoryFiles } from '../src/platform/files/index.node'
import { BenchClient } from './BenchClient'
import { collectGarbage, time } from './measure'

const ENTITIES = 20_000
const RUNS = 9

/** The texts of the database files. */
async function readFiles(disk: MemoryFiles): Promise<string[]> {
  const files = await disk.list('/documents/db')
  return Promise.all(files.map(({ name }) => disk.readText(`/documents/db/${name}`)))
}

async function createDisk(): Promise<MemoryFiles> {
  const client = await BenchClient.withEntities(ENTITIES)
  client.close()
  return client.disk.restart()
}

/** From the files to the models, against parsing the same JSON. */
export async function measureStart(): Promise<number> {
  let disk = await createDisk()
  const lists = (await readFiles(disk)).map((text) => `[${text.trimEnd().replaceAll('\n', ',')}]`)
  const parsing = await time(RUNS, () => lists.map((list) => JSON.parse(list)))
  const starting = await time(RUNS, async () => {
    const client = new BenchClient(disk)
    await client.open()
    await client.load()
    client.close()
    disk = disk.restart()
  })
  return starting / parsing
}

/** What the entities hold in memory, against the size of their files. */
export async function measureMemory(): Promise<number> {
  const disk = await createDisk()
  const size = (await readFiles(disk)).reduce((sum, text) => sum + text.length, 0)
  const client = new BenchClient(disk)
  collectGarbage()
  const before = process.memoryUsage().heapUsed
  await client.open()
  await client.load()
  await client.written()
  collectGarbage()
  const held = process.memoryUsage().heapUsed - before
  client.close()
  return held / size
}
