import type { ReactNode } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { column, radius, space } from '../../../ui/kit/tokens'
import { useCoveredHeight } from '../../../ui/page/useCoveredHeight'
import { EditorBar, type TopBarProps } from './EditorBar'

export interface EditorFrameProps extends TopBarProps {
  /** Of the item that is edited. */
  backgroundColor?: string | null
  /** The content keeps to the middle of a wide window by itself. */
  isWide?: boolean
  children: ReactNode
}

/** A bar, and below it what is edited, clear of the keyboard. */
export function EditorFrame({
  backgroundColor,
  isWide = false,
  children,
  ...bar
}: EditorFrameProps) {
  const covered = useCoveredHeight()
  return (
    <View style={[styles.frame, !!backgroundColor && { backgroundColor }]}>
      <EditorBar {...bar} />
      <ScrollView
        keyboardShouldPersistTaps="handled"
        automaticallyAdjustKeyboardInsets
        style={{ marginBottom: covered }}
        contentContainerStyle={styles.content}
      >
        <View style={!isWide && column.text}>{children}</View>
      </ScrollView>
    </View>
  )
}

const styles = StyleSheet.create({
  frame: {
    flex: 1,
    overflow: 'hidden',
    borderTopLeftRadius: radius.card,
    borderTopRightRadius: radius.card,
  },
  content: { flexGrow: 1, paddingVertical: space.edge },
})
