import { StyleSheet } from 'react-native'
import { useTranslation } from '../../../../i18n/useTranslation'
import type { LayoutNode } from '../../../../layout/engine/types'
import { useEntityManager } from '../../../../ui/base/useEntityManager'
import type { CanvasCamera } from '../../../../ui/canvas/CanvasCamera'
import { Touchable } from '../../../../ui/kit/Touchable'
import type { MapLayout } from './MapLayout'
import { MapPlace } from './MapPlace'
import { fold } from './pressPill'

interface FoldButtonProps {
  layout: MapLayout
  map: CanvasCamera
  /** The active one. */
  node: LayoutNode
}

/** Lies over the sign that folds a branch, for those who use the map by ear or by keyboard. */
export function FoldButton({ layout, map, node }: FoldButtonProps) {
  const { t } = useTranslation()
  const entityManager = useEntityManager()
  const pill = layout.looks
    .getPills(node, true)
    .find(({ kind }) => kind === 'collapse' || kind === 'expand')
  if (!pill) return null
  const isOpen = pill.kind === 'collapse'
  return (
    <MapPlace map={map} at={{ x: pill.x + pill.width / 2, y: pill.y + pill.height / 2 }}>
      <Touchable
        label={isOpen ? t('Hide branches') : t('Show branches')}
        onPress={() => fold(layout, node, isOpen, entityManager)}
        style={styles.button}
      />
    </MapPlace>
  )
}

// Touches are for the map, as those of the other signs.
const styles = StyleSheet.create({
  button: {
    position: 'absolute',
    left: -16,
    top: -12,
    width: 32,
    height: 24,
    borderRadius: 12,
    pointerEvents: 'none',
  },
})
