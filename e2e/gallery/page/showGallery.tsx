/*
 * Sets the language and registers the gallery for the current path. The gesture handler is
 * imported first, for its side effects.
 */
import 'react-native-gesture-handler'
import { getLanguage } from '../../../src/i18n/I18nHelpers'
import { i18n } from '../../../src/i18n/i18n'
import { registerRoot } from '../../../src/platform/rootView'
import { type Areas, Gallery } from './Gallery'

/** In the browser's language, which pictures choose. */
export function showGallery(areas: Areas): void {
  // Turns a tag such as `en-GB` into `en_GB` for the lookup. Nothing waits for the change before
  // the root is registered.
  void i18n.changeLanguage(getLanguage(navigator.language.replace('-', '_')).locale)
  registerRoot('gallery', () => <Gallery areas={areas} path={window.location.pathname} />)
}
