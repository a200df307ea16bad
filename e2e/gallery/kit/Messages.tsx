/*
 * Shows messages that are part of the page and those that lie above it. Banners are rendered as
 * elements, whereas toast, snackbar and tooltip are started by function calls.
 */
import { useEffect } from 'react'
import { View } from 'react-native'
import { Banner } from '../../../src/ui/kit/Banner'
import { Button } from '../../../src/ui/kit/Button'
import { showSnackbar } from '../../../src/ui/kit/messages/snackbar'
import { hideTooltip, showTooltip } from '../../../src/ui/kit/messages/tooltip'
import { Toast } from '../../../src/ui/widgets/Toast'

export function Messages() {
  return (
    <View style={{ gap: 16 }}>
      <Banner
        icon="wifi-strength-off"
        text="Your device is offline. We can only show you partial search results."
        actions={[
          { label: 'DISMISS', onPress: () => {} },
          { label: 'RETRY', onPress: () => {} },
        ]}
      />
      <Banner text="This Task Board is Read Only. You will not be able to make any changes." />
      <Button kind="outlined" label="Toast" onPress={() => Toast.show('Copied to clipboard')} />
      <Button
        kind="outlined"
        label="Snackbar"
        onPress={() =>
          showSnackbar({
            text: '3 tasks created',
            duration: 5000,
            offset: 68,
            action: { label: 'UNDO', onPress: () => Toast.show('Undone') },
          })
        }
      />
    </View>
  )
}

/**
 * Renders nothing itself: the effect brings up both messages after mounting. The tooltip is placed
 * by fixed coordinates, as there is no element to attach it to.
 */
export function TooltipOnPress() {
  useEffect(() => {
    showTooltip({ id: 'path', text: 'Summer festival / Music / Bands', x: 60, y: 300 })
    showSnackbar({ text: '3 tasks created', duration: 60000, offset: 68 })
    // Takes the tooltip down when the example is left; the id must be the one passed to
    // `showTooltip`.
    return () => hideTooltip('path')
  }, [])
  return null
}
