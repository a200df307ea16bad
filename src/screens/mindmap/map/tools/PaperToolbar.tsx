import { StyleSheet, View } from 'react-native'
import type { PaperModel } from '../../../../models/maps/PaperModel'
import { useTheme } from '../../../../ui/kit/useTheme'
import { SelectionTools } from './SelectionTools'
import { ViewTools } from './ViewTools'

export interface PaperToolbarProps {
  paper: PaperModel
  enableMultiSelect: boolean
  /** In the order in which they were selected; another list only when it has changed. */
  selectedItemIds: readonly string[]
  onPressMultiSelect: () => void
  onPressToggleFullscreen: () => void
  fullscreen: boolean
  /** For screens that show something else of the map. */
  showMapShortcut?: boolean
}

/** The strip under the top bar of a mind map: what can be done with the view, or with a selection. */
export function PaperToolbar({ enableMultiSelect, selectedItemIds, ...view }: PaperToolbarProps) {
  const { colors } = useTheme()
  return (
    <View style={[styles.strip, { backgroundColor: colors.surface, borderTopColor: colors.line }]}>
      {enableMultiSelect ? (
        <SelectionTools paper={view.paper} selectedItemIds={selectedItemIds} />
      ) : (
        <ViewTools {...view} />
      )}
    </View>
  )
}

const styles = StyleSheet.create({ strip: { borderTopWidth: StyleSheet.hairlineWidth } })
