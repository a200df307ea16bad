import * as Application from 'expo-application'
import { Linking, Platform } from 'react-native'
import { readBuildSettings } from '../buildSettings'
import type { AppStore } from './types'

export type * from './types'

const playStore: AppStore = {
  name: 'Play Store',
  openPage: () => Linking.openURL(`market://details?id=${Application.applicationId}`),
}

const appleStore: AppStore = {
  name: 'App Store',
  openPage: () =>
    Linking.openURL(`https://apps.apple.com/app/id${readBuildSettings().APP_STORE_ID}`),
}

export const appStore = Platform.OS === 'ios' ? appleStore : playStore
