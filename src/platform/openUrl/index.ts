import { Linking } from 'react-native'
import { checkAddress } from './checkAddress'
import type { OpenUrl } from './types'

export type * from './types'

export const openUrl: OpenUrl = async (address) => {
  const checked = checkAddress(address)
  try {
    await Linking.openURL(checked)
  } catch {
    throw new Error('No app opens this address')
  }
}
