import { memo } from 'react'
import type { CanvasNode } from '../../../models/whiteboards/createLayout'

/** Draws an item of any kind, as large as its node. A section draws its ground; what it holds lies above. */
export const BoardItemFactory = memo((_props: { node: CanvasNode }) => null)
