import iconFont from '../../../assets/fonts/bk-icon.ttf'
import { warn } from '../../app/log'

export const iconFontFamily = 'fontello'

// Until the font is there, an icon is an empty place and not the sign for an unknown letter.
const face = new FontFace(iconFontFamily, `url(${iconFont})`, { display: 'block' })
document.fonts.add(face)
face.load().catch((error) => warn('FONTS: the icon font does not load', error))
