/*
 * Puts two panels into an overlay host through its ref and lets each open a dialog, so the
 * stacking of page, panels and dialogs can be seen. OverlayExample owns the host and passes it the
 * component with its props, while each panel keeps its own open state. The counter button belongs
 * to the page beneath, and its number shows whether presses still get through.
 */
import { useRef, useState } from 'react'
import { View } from 'react-native'
import { Button } from '../../../src/ui/kit/Button'
import { Dialog } from '../../../src/ui/kit/Dialog'
import { DialogOverlay } from '../../../src/ui/kit/layers/DialogOverlay'
import { RaisedCard } from '../../../src/ui/kit/RaisedCard'
import { Overlay } from '../../../src/ui/overlayHost/Overlay'
import { Text } from '../../../src/ui/widgets/Text'

/** A panel that opens a dialog of its own, which has to lie above it. */
function Panel({ name }: { name: string }) {
  const [isOpen, setIsOpen] = useState(false)
  // Margins of 160 and 320 keep the two panels from starting at the same height.
  return (
    <RaisedCard elevation={10} style={{ margin: 32, marginTop: name === 'First' ? 160 : 320 }}>
      <Button label={`Open from ${name}`} onPress={() => setIsOpen(true)} />
      <Dialog isVisible={isOpen} onClose={() => setIsOpen(false)} title={`Dialog of ${name}`}>
        <Text style={{ padding: 24 }}>Above its panel</Text>
      </Dialog>
    </RaisedCard>
  )
}

export function OverlayExample() {
  // Null until the host has mounted, hence the optional calls in `add`.
  const overlay = useRef<Overlay>(null)
  const [count, setCount] = useState(0)
  const add = () => {
    // The ids are the same on every press, so pressing again addresses the same two panels.
    overlay.current?.addOrUpdateContent(Panel, { id: 'a', name: 'First' })
    overlay.current?.addOrUpdateContent(Panel, { id: 'b', name: 'Second' })
  }
  return (
    <View style={{ padding: 16, gap: 8 }}>
      <Button label="Add panels" kind="outlined" onPress={add} />
      <Button label={`Pressed ${count}`} kind="outlined" onPress={() => setCount(count + 1)} />
      <DialogOverlay>
        <Overlay ref={overlay} getNavigation={() => null} />
      </DialogOverlay>
    </View>
  )
}
