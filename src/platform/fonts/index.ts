import { Platform } from 'react-native'

/** What the icon font is called: on iOS as its file says, elsewhere as `app.config.js` says. */
export const iconFontFamily = Platform.OS === 'ios' ? 'tovra_icons' : 'fontello'
