import 'react-native-gesture-handler'
import { registerRoot } from '../../../src/platform/rootView'
import { type Areas, Gallery } from './Gallery'

export function showGallery(areas: Areas): void {
  registerRoot('gallery', () => <Gallery areas={areas} path={window.location.pathname} />)
}
