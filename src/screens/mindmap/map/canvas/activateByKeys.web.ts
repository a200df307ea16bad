import type { ViewProps } from 'react-native'

type Press = { key: string; preventDefault: () => void }

type Focus = { currentTarget: unknown }

/** Lets the keyboard press what only gestures reach otherwise, and tells when it gets there. */
export const activateByKeys = (onPress: () => void, onReach: () => void): ViewProps =>
  ({
    tabIndex: 0,
    // A finger or a mouse moves the focus too, to what is in sight already.
    onFocus: ({ currentTarget }: Focus) => {
      if ((currentTarget as Element).matches(':focus-visible')) onReach()
    },
    onKeyDown: (event: Press) => {
      if (event.key !== 'Enter' && event.key !== ' ') return
      event.preventDefault()
      onPress()
    },
  }) as ViewProps
