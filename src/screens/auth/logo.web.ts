import type { ImageProps } from 'react-native'

const picture = { uri: '/logo.svg', width: 163, height: 155 }

/** The page has loaded it already, for the picture of its start. Only what stands in for a picture is drawn at once. */
export const logo: Pick<ImageProps, 'source' | 'defaultSource'> = {
  source: picture,
  defaultSource: picture,
}
