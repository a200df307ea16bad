import type { ImageSourcePropType } from 'react-native'

/** The page has loaded it already, for the picture of its start. */
export const logo: ImageSourcePropType = { uri: '/logo.svg', width: 163, height: 155 }
