import { type Ref, useEffect, useImperativeHandle, useState } from 'react'
import type { ProjectBoardItemModel } from '../../../models/whiteboards/ProjectBoardItemModel'
import { type ActionType, useSelectedId, useWhiteboardContext } from '../canvas/WhiteboardContext'
import { BoardItemEditorModal } from '../editors/BoardItemEditorModal'
import { afterKeyboard } from './afterKeyboard'
import { FilesSheet } from './FilesSheet'
import { followSelection, noPanel, type Panel } from './panelState'
import { QuickActionsSheet } from './QuickActionsSheet'
import { StyleEditorSheet, useCoveredWidth } from './StyleEditorSheet'
import { useMayEdit } from './useMayEdit'
import { useSelectedItem } from './useSelectedItem'

export interface PanelsHandle {
  open: (action: ActionType) => void
}

interface BoardItemPanelsProps {
  ref?: Ref<PanelsHandle>
}

/** What can be done with the selected item of a whiteboard. */
export function BoardItemPanels({ ref }: BoardItemPanelsProps) {
  const { selection, getNode, scrollTo } = useWhiteboardContext()
  const covered = useCoveredWidth()
  const mayEdit = useMayEdit()
  const selectedId = useSelectedId()
  const { item, isGone } = useSelectedItem(selectedId)
  const [last, setState] = useState(noPanel)
  const state = followSelection(last, selectedId)
  if (state !== last) setState(state)
  const { panel, isSwitched } = state

  const leave = () => selection.select(null)
  const leaveEditor = () =>
    afterKeyboard(() => {
      if (selection.id === selectedId) leave()
    })
  // Whoever writes is left to it, and told at the end.
  const isOver = isGone && panel !== 'EDIT'
  useEffect(() => {
    if (isOver) selection.select(null)
  }, [isOver, selection])
  // Also when a phone is turned: the panel then covers another part of the view.
  useEffect(() => {
    const node = panel === 'STYLE' && getNode(selectedId)
    if (node) scrollTo(node, covered)
  }, [panel, selectedId, covered, getNode, scrollTo])

  const show = (next: Panel | null) =>
    // The item may have been selected just now.
    setState((before) => ({ ...followSelection(before, selection.id), panel: next }))
  const react = (action: ActionType) => {
    if (action === 'CLOSE' || action === 'DELETE') leave()
    if (action === 'EDIT' || action === 'STYLE') show(action)
    if (action === 'DOWNLOAD' && item && item.getAttachments().length > 1) show('FILES')
  }
  useImperativeHandle(ref, () => ({
    open: (action) => {
      if ((action !== 'EDIT' && action !== 'STYLE') || mayEdit()) react(action)
    },
  }))

  const getItemOf = (owner: Panel): ProjectBoardItemModel | null =>
    panel === owner && !isOver ? item : null
  return (
    <>
      <QuickActionsSheet
        item={getItemOf('ACTIONS')}
        onClose={() => (isSwitched ? show(null) : leave())}
        onActionSelect={react}
      />
      <FilesSheet item={getItemOf('FILES')} onClose={() => show('ACTIONS')} />
      <StyleEditorSheet item={getItemOf('STYLE')} onClose={leave} />
      <BoardItemEditorModal item={getItemOf('EDIT')} onClose={leaveEditor} />
    </>
  )
}
