import type { BaseModel } from '../src/entities/BaseModel'
import { BenchClient } from './BenchClient'
import { median } from './measure'

const FEW = 200
const MANY = 20_000
const EDITS = 4000
const ROUNDS = 5

/** The median time of one edit until every listener has run. */
async function timeEdits(client: BenchClient): Promise<number> {
  const { entityManager } = client
  const tasks = entityManager.getCollection('TASK')?.models ?? []
  const times: number[] = []
  for (let index = 0; index < EDITS; index += 1) {
    const entity = tasks[(index * 7919) % tasks.length] as BaseModel
    const patches = entityManager.createPatchBuilder().update('name', `Name ${index}`).getPatches()
    const start = performance.now()
    entityManager.updateEntity({ entity, patches })
    times.push(performance.now() - start)
    if (index % 50 === 0) await client.written()
  }
  return median(times)
}

/** One edit among very many entities, against the same edit among few. */
export async function measureEdit(): Promise<number> {
  const ratios: number[] = []
  for (let round = 0; round < ROUNDS; round += 1) {
    const few = await BenchClient.withEntities(FEW)
    const amongFew = await timeEdits(few)
    few.close()
    const many = await BenchClient.withEntities(MANY)
    const amongMany = await timeEdits(many)
    many.close()
    ratios.push(amongMany / amongFew)
  }
  return median(ratios)
}
