import { appManifest } from '../appManifest'
import { openUrl } from '../openUrl'
import type { AppStore } from './types'

export type * from './types'

/** The browser stands in for an Android phone here too. */
export const appStore: AppStore = {
  name: 'Play Store',
  openPage: () =>
    openUrl(`https://play.google.com/store/apps/details?id=${appManifest.extra.androidPackage}`),
}
