import type { PressableProps } from 'react-native'

/** Opens something by a long press. Phones have no mouse. */
export const longPress = (open: (() => void) | undefined): PressableProps => ({ onLongPress: open })
