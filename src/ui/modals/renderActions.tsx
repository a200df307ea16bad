import type { ReactElement } from 'react'
import { type ModalAction, ModalActions } from '../widgets/ModalActions'

/** The row of buttons at the foot of a dialog, or nothing without any. */
export function renderActions(actions?: readonly ModalAction[] | null): ReactElement | null {
  return actions?.length ? <ModalActions actions={actions} negativeMargin /> : null
}
