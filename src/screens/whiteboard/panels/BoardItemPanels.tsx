import type { Ref } from 'react'
import type { ActionType } from '../canvas/WhiteboardContext'

export interface PanelsHandle {
  open: (action: ActionType) => void
}

/** What can be done with the selected item of a whiteboard. */
export function BoardItemPanels(_props: { ref?: Ref<PanelsHandle> }) {
  return null
}
