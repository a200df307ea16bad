import { Text } from 'react-native'
import { isMeant } from '../kit/press/skipDoublePress'
import type { LinkRunProps } from './linkRunProps'

/** A stretch of a text that can be pressed. */
export function LinkRun({ onPress, ...rest }: LinkRunProps) {
  return <Text role="link" {...rest} onPress={(event) => isMeant(event) && onPress()} />
}
