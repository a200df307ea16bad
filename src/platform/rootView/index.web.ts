import { AppRegistry } from 'react-native'
import type { FixFontSizes, RegisterRoot } from './types'

export const registerRoot: RegisterRoot = (name, Root) => {
  AppRegistry.registerComponent(name, () => Root)
  AppRegistry.runApplication(name, { rootTag: document.getElementById('root') })
}

/** A browser enlarges whole pages, not only their texts. */
export const fixFontSizes: FixFontSizes = () => {}
