import type { BoardItemRecord } from '../../entities/records'
import { indexes } from '../../store/indexes'
import type { Store } from '../../store/Store'
import { type Box, readPlace } from './fitBoxes'

/** A whiteboard as the boxes on it, those of sections below what lies in them. */
export function arrangeWhiteboard(store: Store, id: string): Box[] {
  const items = store.find(indexes.itemsOfProjectBoard, id).filter(({ deleted }) => !deleted)
  const sections = items.filter(({ type }) => type === 'section')
  const isInSight = ({ parentId }: BoardItemRecord) =>
    !parentId || sections.some(({ _id }) => _id === parentId)
  const others = items.filter(
    (item) => item.type !== 'section' && item.type !== 'arrow' && isInSight(item),
  )
  return [...sections, ...others].map((item) => {
    const { x, y } = readPlace(item.position)
    const origin = readPlace(sections.find(({ _id }) => _id === item.parentId)?.position)
    return {
      x: x + origin.x,
      y: y + origin.y,
      width: Number(item.width ?? 200),
      height: Number(item.height ?? 200),
      radius: 14,
      color: getColor(item),
    }
  })
}

const isSeen = (color: unknown): color is string =>
  typeof color === 'string' && /^#(?!f{6})[\da-f]{6}$/i.test(color)

function getColor({ type, fill, stroke }: BoardItemRecord): string {
  if (type === 'text') return '#dfe5ea'
  const other = type === 'section' ? '#f4f8fb' : '#d4e2ed'
  // What is white would be missing from the picture: its outline tells of it.
  return [fill, stroke].find(isSeen) ?? other
}
