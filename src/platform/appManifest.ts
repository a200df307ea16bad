import type { BuildSettings } from './buildSettings/types'

interface AppManifest {
  version: string
  extra: { settings: BuildSettings; androidPackage: string }
}

/**
 * What `app.config.js` says, for browsers only: the build puts it in the place of this name. The package
 * that gives it to phones would load a fortieth of the first screen's code for it.
 */
export const appManifest: AppManifest = JSON.parse(process.env.APP_MANIFEST ?? '')
