import { AppRegistry, InteractionManager } from 'react-native'
import type { FixFontSizes, RegisterRoot } from './types'

/** In milliseconds. */
const FRAME = 16

export const registerRoot: RegisterRoot = (name, Root) => {
  // Lists wait with their next rows until the page is idle. Browsers call none idle for two seconds after
  // a scroll; with a limit to the time they take, the rows come on a timer.
  InteractionManager.setDeadline(FRAME)
  AppRegistry.registerComponent(name, () => Root)
  AppRegistry.runApplication(name, { rootTag: document.getElementById('root') })
}

/** A browser enlarges whole pages, not only their texts. */
export const fixFontSizes: FixFontSizes = () => {}
