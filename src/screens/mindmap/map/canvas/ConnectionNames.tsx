import { View } from 'react-native'
import type { ConnectionLook } from '../../../../layout/drawing/types'
import { getConnectionName } from '../../../../models/maps/getConnectionName'
import { useEntityManager } from '../../../../ui/base/useEntityManager'
import type { CanvasCamera } from '../../../../ui/canvas/CanvasCamera'
import { pressByKeys } from '../../../../ui/canvas/pressByKeys'

interface ConnectionNamesProps {
  connections: readonly ConnectionLook[]
  map: CanvasCamera
  onOpen: (id: string) => void
}

/** Of the handle in the middle of a line. */
const SIZE = 24

/** Lies over the lines between branches, for those who use the map by ear or by keyboard. */
export function ConnectionNames({ connections, map, onOpen }: ConnectionNamesProps) {
  const entityManager = useEntityManager()
  const items = entityManager.getCollection('PAPER_ITEM')
  return connections.map(({ id, points: [from, to] }) => {
    const line = items.get(id)
    const place = { x: (from.x + to.x - SIZE) / 2, y: (from.y + to.y - SIZE) / 2 }
    return (
      <View
        key={id}
        accessible
        role="button"
        aria-label={line && getConnectionName(line, entityManager)}
        style={{
          position: 'absolute',
          left: place.x,
          top: place.y,
          width: SIZE,
          height: SIZE,
          pointerEvents: 'none',
        }}
        {...pressByKeys(
          () => onOpen(id),
          () => map.bringIntoView({ ...place, width: SIZE, height: SIZE }),
        )}
      />
    )
  })
}
