/*
 * Shows dialogs of different sizes and a bottom sheet, each open from the start so that it can be
 * seen without a tap. The three dialogs share a hook that keeps their visibility and supplies a
 * button to open them again. The sheet works differently: it has no visibility state here and is
 * opened and closed through its ref.
 */
import { useEffect, useRef, useState } from 'react'
import { Text, View } from 'react-native'
import { BottomSheet, type BottomSheetHandle } from '../../../src/ui/kit/BottomSheet'
import { Button } from '../../../src/ui/kit/Button'
import { Dialog } from '../../../src/ui/kit/Dialog'
import { DialogActions } from '../../../src/ui/kit/DialogActions'
import { DialogContent } from '../../../src/ui/kit/DialogContent'
import { FullScreenDialog } from '../../../src/ui/kit/FullScreenDialog'
import { ListItem } from '../../../src/ui/kit/ListItem'
import { TextField } from '../../../src/ui/kit/TextField'
import { TopBar } from '../../../src/ui/kit/TopBar'
import { TopBarWrapper } from '../../../src/ui/kit/TopBarWrapper'
import { typography } from '../../../src/ui/kit/typography'

/**
 * Each call has its own state. The caller must render `opener` outside the dialog, since it is the
 * only way back once `close` has run.
 */
function useDialog() {
  // True from the first render, so the dialog appears without a press on 'Open'.
  const [isVisible, setIsVisible] = useState(true)
  const close = () => setIsVisible(false)
  const opener = (
    <View style={{ padding: 16 }}>
      <Button label="Open" kind="outlined" onPress={() => setIsVisible(true)} />
    </View>
  )
  return { isVisible, close, opener }
}

/**
 * All three actions only close the dialog; the name typed in is not read. 'REMOVE' differs from
 * the others in its side and its colour.
 */
export function ShortDialog() {
  const { isVisible, close, opener } = useDialog()
  return (
    <>
      {opener}
      <Dialog isVisible={isVisible} onClose={close} title="New task">
        <DialogContent>
          <TextField label="Task name" autoFocus />
        </DialogContent>
        <DialogActions
          actions={[
            { id: 'remove', label: 'REMOVE', onPress: close, align: 'left', labelColor: '#b00020' },
            { id: 'cancel', label: 'CANCEL', onPress: close },
            { id: 'add', label: 'ADD', onPress: close },
          ]}
        />
      </Dialog>
    </>
  )
}

/**
 * The index starts at 0, so adding 1 gives 'Entry 1' to 'Entry 30'. The names are distinct and can
 * therefore serve as keys. Thirty rows are meant to be more than a dialog can show at once.
 */
const NAMES = Array.from({ length: 30 }, (_, index) => `Entry ${index + 1}`)

/**
 * The content goes without padding so that the rows can bring their own. Pressing any row closes
 * the dialog, as does the action at the foot.
 */
export function LongDialog() {
  const { isVisible, close, opener } = useDialog()
  return (
    <>
      {opener}
      <Dialog
        isVisible={isVisible}
        onClose={close}
        title="A title that takes more than one line on every phone"
      >
        <DialogContent isPadded={false}>
          {NAMES.map((name) => (
            <ListItem key={name} title={name} onPress={close} />
          ))}
        </DialogContent>
        <DialogActions
          hasDivider
          actions={[{ id: 'close', label: 'Schließen und nichts ändern', onPress: close }]}
        />
      </Dialog>
    </>
  )
}

export function FullScreen() {
  const { isVisible, close, opener } = useDialog()
  // The arrow in the bar gets the same `close` as the dialog's own `onClose`, so both ways out end
  // in the same state.
  const toolbar = (
    <TopBarWrapper>
      <TopBar label="Unsplash" leftIcon="arrow-left" onPressLeftIcon={close} />
    </TopBarWrapper>
  )
  return (
    <>
      {opener}
      <FullScreenDialog isVisible={isVisible} onClose={close} label="Unsplash" toolbar={toolbar}>
        {NAMES.map((name) => (
          <ListItem key={name} title={name} />
        ))}
      </FullScreenDialog>
    </>
  )
}

/**
 * 'Copy Message Text' closes the sheet through the ref, while 'Delete Message' has an empty
 * handler and leaves it open.
 */
export function Sheet() {
  const sheet = useRef<BottomSheetHandle>(null)
  // The ref is still null while the first render runs and is filled before effects start, so the
  // sheet can only be opened from here. The empty dependency list keeps a later render from
  // opening it again after it was closed.
  useEffect(() => {
    sheet.current?.open()
  }, [])
  return (
    <View style={{ padding: 16 }}>
      <Button label="Open" kind="outlined" onPress={() => sheet.current?.open()} />
      <BottomSheet ref={sheet}>
        <View style={{ padding: 16, gap: 8 }}>
          <Text style={typography.title}>Message</Text>
          <ListItem
            title="Copy Message Text"
            icon="content-copy"
            onPress={() => sheet.current?.close()}
          />
          <ListItem
            title="Delete Message"
            icon="trash-can-outline"
            color="#b00020"
            onPress={() => {}}
          />
        </View>
      </BottomSheet>
    </View>
  )
}
