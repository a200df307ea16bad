import type { ViewProps } from 'react-native'

type Press = { key: string; preventDefault: () => void }

/** Lets the keyboard press what only gestures reach otherwise, and tells when it gets there. */
export const activateByKeys = (onPress: () => void, onReach: () => void): ViewProps =>
  ({
    tabIndex: 0,
    // Screen readers click without a pointer.
    onClick: onPress,
    onFocus: onReach,
    onKeyDown: (event: Press) => {
      if (event.key !== 'Enter' && event.key !== ' ') return
      event.preventDefault()
      onPress()
    },
  }) as ViewProps
