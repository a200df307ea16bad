// Gives the engine the system's secure source as `crypto.getRandomValues`.
import 'react-native-get-random-values'
import { createRandom } from './createRandom'

export const { random, newId, setRandom } = createRandom((bytes) => {
  crypto.getRandomValues(bytes as Uint8Array<ArrayBuffer>)
})
