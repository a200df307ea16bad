import { Platform, type TextInputProps } from 'react-native'

/** Ctrl or Command with Enter sends, as everywhere in browsers. Props for the text field. */
export function sendByKey(send: () => void): Pick<TextInputProps, 'onKeyPress'> {
  if (Platform.OS !== 'web') return {}
  return {
    onKeyPress: (event) => {
      const { key, ctrlKey, metaKey, isComposing } = event.nativeEvent as unknown as KeyboardEvent
      if (key !== 'Enter' || !(ctrlKey || metaKey) || isComposing) return
      event.preventDefault()
      send()
    },
  }
}
