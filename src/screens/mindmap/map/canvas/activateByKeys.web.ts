import type { ViewProps } from 'react-native'

type Press = { key: string; preventDefault: () => void }

/** Lets the keyboard press what only gestures reach otherwise. */
export const activateByKeys = (onPress: () => void): ViewProps =>
  ({
    tabIndex: 0,
    onKeyDown: (event: Press) => {
      if (event.key !== 'Enter' && event.key !== ' ') return
      event.preventDefault()
      onPress()
    },
  }) as ViewProps
