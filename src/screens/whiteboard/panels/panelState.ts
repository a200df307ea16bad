export type Panel = 'ACTIONS' | 'STYLE' | 'EDIT' | 'FILES'

interface PanelState {
  /** The item that the panel is about. */
  id: string | null
  panel: Panel | null
  /** The item was selected straight after another one: it stays so without its buttons. */
  isSwitched: boolean
}

export const noPanel: PanelState = { id: null, panel: null, isSwitched: false }

/** Selecting an item brings up its buttons; the same selection again changes nothing. */
export function followSelection(state: PanelState, id: string | null): PanelState {
  if (id === state.id) return state
  return id ? { id, panel: 'ACTIONS', isSwitched: state.id !== null } : noPanel
}
