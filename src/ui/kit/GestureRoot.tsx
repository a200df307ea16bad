/** Gestures are heard inside it only. */
export { GestureHandlerRootView as GestureRoot } from 'react-native-gesture-handler'
