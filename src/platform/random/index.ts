import { getRandomValues } from 'expo-crypto'
import { createRandom } from './createRandom'

// Not the package's `getRandomBytes`: in debug builds that one takes plain chance.
export const { random, newId, setRandom } = createRandom((bytes) => {
  getRandomValues(bytes as Uint8Array<ArrayBuffer>)
})
