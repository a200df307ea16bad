import { Text } from 'react-native'
import type { LinkRunProps } from './linkRunProps'

/** A stretch of a text that can be pressed. */
export function LinkRun(props: LinkRunProps) {
  return <Text role="link" {...props} />
}
