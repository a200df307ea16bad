import { type ReactNode, useState } from 'react'
import { useTranslation } from '../../../i18n/useTranslation'
import { CustomBackdrop } from '../../../ui/overlay/CustomBackdrop'
import { PanelSheet } from '../panels/PanelSheet'
import { SheetHasRisen } from './MainInput'

const STOPS = ['95%']

/** Rises over nearly all of the screen. Only the editor in it closes it. */
export function EditorSheet({ isOpen, children }: { isOpen: boolean; children: ReactNode }) {
  const { t } = useTranslation()
  const [hasRisen, setHasRisen] = useState(false)
  return (
    <PanelSheet
      label={t('Edit')}
      isOpen={isOpen}
      stops={STOPS}
      width="window"
      hasHandle={false}
      isDraggable={false}
      backdrop={CustomBackdrop}
      isModal
      onRest={(stop) => setHasRisen(stop >= 0)}
    >
      <SheetHasRisen value={hasRisen}>{children}</SheetHasRisen>
    </PanelSheet>
  )
}
