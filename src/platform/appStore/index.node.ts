import { openUrl } from '../openUrl'
import type { AppStore } from './types'

export type * from './types'

export const appStore: AppStore = {
  name: 'Play Store',
  openPage: () => openUrl('https://store.test/app'),
}
