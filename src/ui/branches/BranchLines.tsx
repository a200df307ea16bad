import { StyleSheet, View, type ViewStyle } from 'react-native'
import { theme } from '../kit/theme'
import type { PaperItemListItemProps } from './PaperItemListItem'

type LineInputs =
  | 'side'
  | 'numberOfChildren'
  | 'isLastItem'
  | 'isLastRightItem'
  | 'isRoot'
  | 'isIdea'
  | 'enableMultiSelect'

/**
 * The lines of a tree that is drawn down a list, as far as they belong to one row. Between rows there
 * are only the trunks.
 */
export function BranchLines({
  side = 'right',
  numberOfChildren = 0,
  isLastItem = true,
  isLastRightItem = false,
  isRoot = false,
  isIdea = false,
  enableMultiSelect = false,
  isTrunkOnly = false,
}: Pick<PaperItemListItemProps, LineInputs> & { isTrunkOnly?: boolean }) {
  const hasTrunk = !isRoot && !isIdea
  const [from, to] = side === 'right' ? (['left', 'right'] as const) : (['right', 'left'] as const)
  const start = hasTrunk ? { [from]: MARGIN, ...BENDS[from] } : { [from]: UNDER_CARD }
  // On this side the card gives way to the box that selects it.
  const shift = side === 'left' && enableMultiSelect && !isIdea ? 32 : 0
  const end = { [to]: (numberOfChildren > 0 ? BADGE : UNDER_CARD) + shift }
  return (
    <View aria-hidden style={styles.area}>
      {hasTrunk && !isLastRightItem && <View style={[styles.trunk, { left: MARGIN }]} />}
      {hasTrunk && !isLastItem && <View style={[styles.trunk, { right: MARGIN }]} />}
      {!isTrunkOnly && <View style={[styles.elbow, start, end]} />}
    </View>
  )
}

/** Distances from the edges of the row. */
const MARGIN = 16
const BADGE = 24
const UNDER_CARD = 80

const BENDS = {
  left: { borderLeftWidth: 1, borderBottomLeftRadius: 8 },
  right: { borderRightWidth: 1, borderBottomRightRadius: 8 },
} satisfies Record<string, ViewStyle>

const COLOUR = theme.colors.edge

const styles = StyleSheet.create({
  area: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  trunk: { position: 'absolute', top: 0, bottom: 0, width: 1, backgroundColor: COLOUR },
  elbow: {
    position: 'absolute',
    top: 0,
    height: '50%',
    borderColor: COLOUR,
    borderBottomWidth: 1,
  },
})
