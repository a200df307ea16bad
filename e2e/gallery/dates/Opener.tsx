import { type ReactNode, useState } from 'react'
import { Text, View } from 'react-native'
import { Button } from '../../../src/ui/kit/Button'

interface Dialog {
  isVisible: boolean
  close: () => void
  /** Writes on the page what was picked. */
  show: (picked: unknown) => void
}

/** A page with an open dialog, and below it what was picked. */
export function Opener({ children }: { children: (dialog: Dialog) => ReactNode }) {
  const [isVisible, setIsVisible] = useState(true)
  const [picked, setPicked] = useState<string[]>([])
  return (
    <View style={{ padding: 16, gap: 16 }}>
      <Button label="Open" kind="outlined" onPress={() => setIsVisible(true)} />
      {picked.map((line) => (
        <Text key={line} testID="picked">
          {line}
        </Text>
      ))}
      {children({
        isVisible,
        close: () => setIsVisible(false),
        show: (value) => setPicked((lines) => [...lines, describe(value)]),
      })}
    </View>
  )
}

/** Dates in local time, which is what dialogs give. */
const describe = (value: unknown): string =>
  JSON.stringify(value, function (this: Record<string, unknown>, key, text) {
    const date = this[key]
    return date instanceof Date ? date.toLocaleString('sv-SE').slice(0, 16) : text
  })
