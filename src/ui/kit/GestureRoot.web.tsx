/** A browser tells of gestures by itself, and the first screen needn't wait for their code. */
export { View as GestureRoot } from 'react-native'
