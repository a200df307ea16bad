import type { ReactNode, RefObject } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { elevation } from '../../ui/kit/elevation'
import { BKTopBar } from '../../ui/topbar/BKTopBar'

interface SettingsPageProps {
  title: string
  onClose: () => void
  /** For pages that scroll by themselves, to what the user has to see. */
  scroller?: RefObject<ScrollView | null>
  children: ReactNode
}

/** The frame of the screens about the user: lines of text stay readable on a tablet. */
export function SettingsPage({ title, onClose, scroller, children }: SettingsPageProps) {
  const insets = useSafeAreaInsets()
  return (
    <View style={[styles.page, { paddingRight: insets.right, paddingLeft: insets.left }]}>
      <BKTopBar
        label={title}
        leftIcon="arrow-left"
        onPressLeftIcon={onClose}
        style={elevation(2)}
      />
      <ScrollView
        ref={scroller}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={[styles.content, { paddingBottom: 24 + insets.bottom }]}
      >
        {children}
      </ScrollView>
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#ffffff' },
  content: { width: '100%', maxWidth: 640, alignSelf: 'center', paddingTop: 8 },
})
