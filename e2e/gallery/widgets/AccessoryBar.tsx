/*
 * Shows one input with a bar of buttons and one without. The bar belongs to the first input
 * through a shared id, so inputAccessoryViewID and nativeID have to stay equal.
 */
import { useState } from 'react'
import { View } from 'react-native'
import { IconButton } from '../../../src/ui/kit/IconButton'
import { InputAccessory } from '../../../src/ui/widgets/InputAccessory'
import { Text } from '../../../src/ui/widgets/Text'
import { TextInputAccessoryView } from '../../../src/ui/widgets/TextInputAccessoryView'

const input = { borderWidth: 1, borderColor: '#dfe3ea', borderRadius: 8, padding: 12 }

export function AccessoryBar() {
  // Raised by Mention alone, which makes a press on the bar visible in the page; Send has no
  // handler.
  const [count, setCount] = useState(0)
  return (
    <View style={{ padding: 16, gap: 16 }}>
      <TextInputAccessoryView
        autoFocus
        inputAccessoryViewID="new-comment-input"
        placeholder="Comment"
        style={input}
      />
      <TextInputAccessoryView placeholder="Without a bar" style={input} />
      <Text>Pressed {count} times</Text>
      <InputAccessory nativeID="new-comment-input">
        <IconButton icon="at" label="Mention" onPress={() => setCount(count + 1)} />
        <IconButton icon="send" label="Send" />
      </InputAccessory>
    </View>
  )
}
