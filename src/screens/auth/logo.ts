import type { ImageSourcePropType } from 'react-native'

export const logo = require('../../../assets/tovra/bk-icon-tovra.png') as ImageSourcePropType
