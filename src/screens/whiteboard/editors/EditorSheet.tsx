import type { ReactNode } from 'react'
import { CustomBackdrop } from '../../../ui/overlay/CustomBackdrop'
import { PanelSheet } from '../panels/PanelSheet'

const STOPS = ['95%']

/** Rises over nearly all of the screen. Only the editor in it closes it. */
export const EditorSheet = ({ isOpen, children }: { isOpen: boolean; children: ReactNode }) => (
  <PanelSheet
    isOpen={isOpen}
    stops={STOPS}
    width="window"
    hasHandle={false}
    isDraggable={false}
    backdrop={CustomBackdrop}
    isModal
  >
    {children}
  </PanelSheet>
)
