/*
 * Shows the image search dialog at once, and again from the button. Choosing an image only names
 * its id in a toast; visibility changes through `onClose` alone.
 */
import { useState } from 'react'
import { View } from 'react-native'
import { showToast } from '../../../src/platform/toasts'
import { UnsplashDialog } from '../../../src/ui/images/UnsplashDialog'
import { Button } from '../../../src/ui/kit/Button'

export function ImageSearch() {
  const [isVisible, setIsVisible] = useState(true)
  return (
    <View style={{ padding: 16 }}>
      <Button label="Open" kind="outlined" onPress={() => setIsVisible(true)} />
      <UnsplashDialog
        isVisible={isVisible}
        onClose={() => setIsVisible(false)}
        onSelectImage={({ id }) => showToast(`Takes ${id}`, 'short')}
      />
    </View>
  )
}
