import { View } from 'react-native'
import type { WebPageProps } from './types'

export type * from './types'

/** Tests find it by its label, read what it was given, and speak for the page. */
export function WebPage({ label, ...given }: WebPageProps) {
  return <View accessibilityLabel={label} {...given} />
}
