import { Linking } from 'react-native'
import type { Links } from './types'

export type * from './types'

export const links: Links = {
  getLaunchUrl: () => Linking.getInitialURL(),
  listen(onUrl) {
    const subscription = Linking.addEventListener('url', ({ url }) => onUrl(url))
    return () => subscription.remove()
  },
  offerLaunchUrl: () => () => {},
}
