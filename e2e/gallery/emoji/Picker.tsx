/*
 * Opens the emoji picker on mount and collects the picks in the label of the button that reopens
 * it.
 */
import { useState } from 'react'
import { View } from 'react-native'
import { EmojiPicker } from '../../../src/ui/emoji/EmojiPicker'
import { Button } from '../../../src/ui/kit/Button'

export function Picker() {
  const [isOpen, setIsOpen] = useState(true)
  const [text, setText] = useState('Taken:')
  return (
    <View style={{ padding: 16 }}>
      <Button label={text} kind="outlined" onPress={() => setIsOpen(true)} />
      <EmojiPicker
        visible={isOpen}
        onSelect={({ native }) => {
          // Picks add up: "Taken:" becomes "Taken: 🎉", and the next emoji follows after another
          // space.
          setText(`${text} ${native}`)
          setIsOpen(false)
        }}
        onPressClose={() => setIsOpen(false)}
      />
    </View>
  )
}
