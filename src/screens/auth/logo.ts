import type { ImageProps, ImageRequireSource } from 'react-native'

export const logo: Pick<ImageProps, 'source' | 'defaultSource'> = {
  source: require('../../../assets/tovra/bk-icon-tovra.png') as ImageRequireSource,
}
