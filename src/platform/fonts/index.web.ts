import regular from '@expo-google-fonts/open-sans/400Regular/OpenSans_400Regular.ttf'
import italic from '@expo-google-fonts/open-sans/400Regular_Italic/OpenSans_400Regular_Italic.ttf'
import bold from '@expo-google-fonts/open-sans/700Bold/OpenSans_700Bold.ttf'
import boldItalic from '@expo-google-fonts/open-sans/700Bold_Italic/OpenSans_700Bold_Italic.ttf'
import iconFont from '../../../assets/fonts/bk-icon.ttf'
import { warn } from '../../app/log'

export const iconFontFamily = 'fontello'

/** Until the font is there, its texts are an empty place: nothing is drawn in another one first. */
function addFont(family: string, address: string, look: FontFaceDescriptors = {}): FontFace {
  const face = new FontFace(family, `url(${address})`, { display: 'block', ...look })
  document.fonts.add(face)
  return face
}

addFont(iconFontFamily, iconFont)
  .load()
  .catch((error) => warn('FONTS: the icon font does not load', error))

// The browser fetches these when a text that asks for them is drawn, by any of their names.
for (const family of ['Open Sans', 'OpenSans-Regular', 'OpenSans']) {
  addFont(family, regular, { weight: '400' })
  addFont(family, italic, { weight: '400', style: 'italic' })
  addFont(family, bold, { weight: '700' })
  addFont(family, boldItalic, { weight: '700', style: 'italic' })
}
