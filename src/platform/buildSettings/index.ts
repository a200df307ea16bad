import Constants from 'expo-constants'
import type { BuildSettings, ReadBuildSettings } from './types'

/** The settings that app.config.js put into this build. */
export const readBuildSettings: ReadBuildSettings = () =>
  Constants.expoConfig?.extra?.settings as BuildSettings
