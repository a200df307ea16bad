/*
 * Starts and stops the confetti through the event bus, without a reference to the component. It
 * starts once on mount and again with each press of the button. The layer that holds it takes no
 * pointer events, so the buttons beneath stay usable.
 */
import { useEffect } from 'react'
import { StyleSheet, View } from 'react-native'
import { EventBus } from '../../../src/basics/eventBus'
import { Button } from '../../../src/ui/kit/Button'
import { DialogOverlay } from '../../../src/ui/kit/layers/DialogOverlay'
import { Confetti } from '../../../src/ui/overlayHost/Confetti'

const start = () => EventBus.trigger('confetti:start')

export function ConfettiExample() {
  useEffect(() => {
    // Waits for a later task, because an event sent during mount could come before anything
    // listens for it.
    setTimeout(start)
  }, [])
  return (
    <View style={{ padding: 16 }}>
      <Button label="Start" kind="outlined" onPress={start} />
      <Button label="Stop" kind="outlined" onPress={() => EventBus.trigger('confetti:stop')} />
      <DialogOverlay>
        <View pointerEvents="none" style={StyleSheet.absoluteFill}>
          <Confetti />
        </View>
      </DialogOverlay>
    </View>
  )
}
