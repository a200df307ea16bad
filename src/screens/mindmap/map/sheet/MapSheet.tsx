import { memo } from 'react'
import type { MapLooks } from '../../../../layout/drawing/MapLooks'
import type { LayoutNode } from '../../../../layout/engine/types'
import type { Frame } from '../camera'
import { Sheet } from './Sheet'

export interface MapSheetProps {
  frame: Frame
  looks: MapLooks
  /** What is in the frame, each before those that hang on it. Another list only when it's drawn anew. */
  nodes: readonly LayoutNode[]
  activeId: string | null
  /** Null while only one branch at a time can be active. */
  selectedIds: ReadonlySet<string> | null
  /** The colour of the map. */
  colour: string
}

/** The part of a map that is in view, drawn sharply. */
export const MapSheet = memo(({ frame, colour }: MapSheetProps) => (
  <Sheet frame={frame} colour={colour} />
))
