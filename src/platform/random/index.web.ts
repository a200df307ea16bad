import { createRandom } from './createRandom'

export const { random, newId, setRandom } = createRandom((bytes) => {
  crypto.getRandomValues(bytes as Uint8Array<ArrayBuffer>)
})
