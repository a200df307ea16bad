import { appManifest } from '../appManifest'
import type { BuildSettings, ReadBuildSettings } from './types'

declare global {
  /** Set by the server of the page, so that one build can speak to a service at any address. */
  var __SETTINGS__: Partial<BuildSettings> | undefined
}

/** The settings of this build, overlaid with those that the page was served with. */
export const readBuildSettings: ReadBuildSettings = () => ({
  ...appManifest.extra.settings,
  ...globalThis.__SETTINGS__,
})
