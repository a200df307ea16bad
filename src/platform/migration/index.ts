import { NativeModules, Platform } from 'react-native'
import type { SetMigrationUserId } from './types'

export type * from './types'

export const setMigrationUserId: SetMigrationUserId = (userId) => {
  if (Platform.OS === 'ios') NativeModules.MigrationModule?.setUserId(userId)
}
