import type { ViewProps } from 'react-native'

/** A mouse opens by its other button what a finger opens by a long press. */
export const onOtherButton = (open: (() => void) | undefined): ViewProps =>
  ({
    onContextMenu: (event: MouseEvent) => {
      const isLink = event.target instanceof Element && event.target.closest('[role="link"]')
      // The browser's own menu copies what is selected.
      if (!open || event.defaultPrevented || isLink || getSelection()?.toString()) return
      event.preventDefault()
      open()
    },
  }) as ViewProps
