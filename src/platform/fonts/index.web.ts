import regular from '@expo-google-fonts/open-sans/400Regular/OpenSans_400Regular.ttf'
import italic from '@expo-google-fonts/open-sans/400Regular_Italic/OpenSans_400Regular_Italic.ttf'
import bold from '@expo-google-fonts/open-sans/700Bold/OpenSans_700Bold.ttf'
import boldItalic from '@expo-google-fonts/open-sans/700Bold_Italic/OpenSans_700Bold_Italic.ttf'
import iconFont from '../../../assets/fonts/bk-icon.ttf'
import { warn } from '../../log'

export const iconFontFamily = 'fontello'

// Until a font is there, its texts are an empty place: nothing is drawn in another one first.
const DISPLAY = 'block'

const icons = new FontFace(iconFontFamily, `url(${iconFont})`, { display: DISPLAY })
document.fonts.add(icons)
icons.load().catch((error) => warn('FONTS: the icon font does not load', error))

const FACES = [
  [regular, 'normal', 400],
  [italic, 'italic', 400],
  [bold, 'normal', 700],
  [boldItalic, 'italic', 700],
] as const

/** The browser fetches these when a text that asks for them is drawn, by any of their names. */
function listFontRules(): string[] {
  return ['Open Sans', 'OpenSans-Regular', 'OpenSans'].flatMap((family) =>
    FACES.map(([address, style, weight]) => {
      const values = `font-style:${style};font-weight:${weight};font-display:${DISPLAY}`
      return `@font-face{font-family:"${family}";src:url("${address}");${values}}`
    }),
  )
}

const sheet = document.createElement('style')
sheet.textContent = listFontRules().join('')
document.head.append(sheet)
