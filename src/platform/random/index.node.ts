import { randomFillSync } from 'node:crypto'
import { createRandom } from './createRandom'

export const { random, newId, setRandom } = createRandom((bytes) => {
  randomFillSync(bytes)
})
