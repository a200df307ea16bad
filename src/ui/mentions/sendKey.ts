import { Platform, type TextInputProps } from 'react-native'

/** Ctrl or Command with Enter sends, as everywhere in browsers. Props for the text field. */
export const sendByKey = (send: () => void): Pick<TextInputProps, 'onKeyPress'> =>
  onEnter(({ ctrlKey, metaKey }) => ctrlKey || metaKey, send)

/**
 * In chats Enter alone sends, and with Shift it breaks the line. Without a mouse the keyboard is most
 * likely one on the screen, where nothing else breaks lines.
 */
export const sendByEnter = (send: () => void): Pick<TextInputProps, 'onKeyPress'> =>
  onEnter(
    ({ ctrlKey, metaKey, shiftKey, altKey }) =>
      ctrlKey || metaKey || (!shiftKey && !altKey && matchMedia('(pointer: fine)').matches),
    send,
  )

function onEnter(
  isMeant: (event: KeyboardEvent) => boolean,
  send: () => void,
): Pick<TextInputProps, 'onKeyPress'> {
  if (Platform.OS !== 'web') return {}
  return {
    onKeyPress: ({ nativeEvent }) => {
      const event = nativeEvent as unknown as KeyboardEvent
      if (event.key !== 'Enter' || isComposing(event) || !isMeant(event)) return
      event.preventDefault()
      if (!event.repeat) send()
    },
  }
}

/** Safari ends a composition before it tells of the key that ended it, which it marks so. */
const isComposing = (event: KeyboardEvent): boolean => event.isComposing || event.keyCode === 229
