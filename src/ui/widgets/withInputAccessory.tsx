import { type ComponentType, useEffect, useState } from 'react'
import { Platform, View } from 'react-native'
import { leaveAccessoryFocus, takeAccessoryFocus } from './accessoryFocus'

interface InputAccessoryProps {
  /** The id of the bar that belongs to this field. */
  inputAccessoryViewID?: string
  onFocus?: () => void
  onBlur?: () => void
  /** Room under the field, for the bar that covers it there. */
  verticalOffset?: number
}

/** Makes a text field tell the bar above the keyboard when it has the focus. */
export function withInputAccessory<Props extends object>(Input: ComponentType<Props>) {
  type Own = Omit<Props, keyof InputAccessoryProps> & InputAccessoryProps

  return function InputWithAccessory({ onFocus, onBlur, verticalOffset = 0, ...rest }: Own) {
    const [field] = useState(() => ({}))
    useEffect(() => () => leaveAccessoryFocus(field), [field])
    const handlers = {
      onFocus() {
        takeAccessoryFocus(field, rest.inputAccessoryViewID ?? null)
        onFocus?.()
      },
      onBlur() {
        leaveAccessoryFocus(field)
        onBlur?.()
      },
    }
    const input = <Input {...({ ...rest, ...handlers } as unknown as Props)} />
    if (Platform.OS === 'ios') return input
    return <View style={{ paddingBottom: verticalOffset }}>{input}</View>
  }
}
