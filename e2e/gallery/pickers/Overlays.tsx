/*
 * Shows dialogs that are written inside the page but drawn by an overlay host above it.
 * `withOverlay` wraps each dialog, and OverlayExample provides the context through which a host
 * can be requested, as well as the host itself. The dialogs are visible from the first render, so
 * a request may come before the host has mounted; it then waits in a queue until the ref is set.
 * OverlayExample also owns the visibility, and its counter shows whether presses reach the page.
 */
import { type ComponentType, useCallback, useRef, useState } from 'react'
import { Text, View } from 'react-native'
import { Button } from '../../../src/ui/kit/Button'
import { DialogOverlay } from '../../../src/ui/kit/layers/DialogOverlay'
import { FullScreenOverlayModal } from '../../../src/ui/overlay/FullScreenOverlayModal'
import { ModalContent } from '../../../src/ui/overlay/ModalContent'
import { ModalTitle } from '../../../src/ui/overlay/ModalTitle'
import { type GetOverlayRef, OverlayContext } from '../../../src/ui/overlay/OverlayContext'
import { OverlayModal } from '../../../src/ui/overlay/OverlayModal'
import { type InOverlay, withOverlay } from '../../../src/ui/overlay/withOverlay'
import { Overlay } from '../../../src/ui/overlayHost/Overlay'
import { Picker } from '../../../src/ui/pickers/Picker'
import { BKTopBar } from '../../../src/ui/topbar/BKTopBar'
import { ModalActions } from '../../../src/ui/widgets/ModalActions'

type DialogProps = InOverlay & { isVisible: boolean; onClose: () => void }

const TIMES = ['Daily', 'Weekly', 'Monthly'].map((name) => ({ value: name, label: name }))

/**
 * Opened from within Repeats, which makes it a dialog above a dialog, with both going through the
 * overlay.
 */
const Hint = withOverlay((props: DialogProps) => (
  <OverlayModal {...props}>
    <ModalTitle title="A new task comes when this one is done" />
  </OverlayModal>
))

const Repeats = withOverlay((props: DialogProps) => {
  const [time, setTime] = useState('Daily')
  // Kept apart from the visibility of Repeats, so closing the hint leaves the dialog beneath it
  // open.
  const [isExplained, explain] = useState(false)
  return (
    <OverlayModal {...props} maxWidth={400}>
      <ModalTitle title="Repeat this task" separator />
      <ModalContent style={{ padding: 24 }}>
        <Picker label="How often" items={TIMES} selectedValue={time} onValueChange={setTime} />
      </ModalContent>
      <Hint isVisible={isExplained} onClose={() => explain(false)} />
      <ModalActions
        fullPadding
        actions={[
          { id: 'why', label: 'WHY?', align: 'left', onPress: () => explain(true) },
          { id: 'ok', label: 'OK', onPress: props.onClose },
        ]}
      />
    </OverlayModal>
  )
})

/**
 * The toolbar closes through the `onClose` that the modal hands to `renderToolbar`, not through
 * the one in `props`, so the modal can take part in closing.
 */
const People = withOverlay((props: DialogProps) => (
  <FullScreenOverlayModal
    {...props}
    renderToolbar={({ onClose }) => (
      <BKTopBar label="Add people" leftIcon="close" onPressLeftIcon={onClose} />
    )}
  >
    <Text style={{ padding: 16 }}>Nobody here yet</Text>
  </FullScreenOverlayModal>
))

/** The page and the overlay host above it, as the root component puts them. */
function OverlayExample({
  dialog: Dialog,
}: {
  /**
   * Leaves out the props from `InOverlay`, which a wrapped dialog no longer asks of its parent.
   */
  dialog: ComponentType<Omit<DialogProps, keyof InOverlay>>
}) {
  const [isVisible, setIsVisible] = useState(true)
  const [presses, setPresses] = useState(0)
  const host = useRef<Overlay>(null)
  // Requests made before the host was there, oldest first. A ref is enough, because adding to the
  // queue needs no render.
  const waiting = useRef<Parameters<GetOverlayRef>[0][]>([])
  // Answers at once if the host is mounted and queues the callback otherwise. This function is the
  // context value, so it has to stay the same between renders; otherwise every press of the
  // counter would re-render all consumers.
  const getOverlayRef = useCallback<GetOverlayRef>((callback) => {
    if (host.current) callback(host.current)
    else waiting.current.push(callback)
  }, [])
  // React calls this with the host on mount and with null on unmount. With a new function on each
  // render, React would detach and attach the ref every time, and `host.current` would be null in
  // between.
  const register = useCallback((overlay: Overlay | null) => {
    host.current = overlay
    // `splice(0)` empties the queue before the first callback runs, so each one runs once. The
    // host is already set by then, so a callback that asks again is answered directly.
    if (overlay) for (const callback of waiting.current.splice(0)) callback(overlay)
  }, [])
  // Stays the same between renders, so counting presses does not give the dialog a new handler.
  const close = useCallback(() => setIsVisible(false), [])
  return (
    <View style={{ height: 740 }}>
      <OverlayContext value={getOverlayRef}>
        <View style={{ padding: 16, gap: 16 }}>
          <Button label="Open" kind="outlined" onPress={() => setIsVisible(true)} />
          <Button
            label={`Pressed ${presses} times`}
            kind="outlined"
            onPress={() => setPresses(presses + 1)}
          />
          <Dialog isVisible={isVisible} onClose={close} />
        </View>
        <DialogOverlay>
          <Overlay ref={register} getNavigation={() => null} />
        </DialogOverlay>
      </OverlayContext>
    </View>
  )
}

export const RepeatsDialog = () => <OverlayExample dialog={Repeats} />
export const PeoplePanel = () => <OverlayExample dialog={People} />
