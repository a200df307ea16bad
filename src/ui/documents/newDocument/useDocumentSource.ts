import { useState } from 'react'
import { useTranslation } from '../../../i18n/useTranslation'
import { useEntity } from '../../base/useEntity'
import { useForceRender } from '../../base/useForceRender'

/** What a new document is filled from. */
export interface DocumentSource {
  id: string
  name: string
  /** Whether the device has it. */
  isHeld: boolean
}

/**
 * Follows what a new document is filled from. It is given up when it is deleted meanwhile. Only what the form
 * begins with may be unknown here.
 */
export function useDocumentSource(type: 'PROJECT' | 'PAPER', firstId = '') {
  const { t } = useTranslation()
  const [id, setId] = useState(firstId)
  const [heldId, setHeldId] = useState('')
  const document = useEntity(type, id)
  useForceRender(document, 'change:name')
  const isHeld = document !== undefined
  if (isHeld && heldId !== id) setHeldId(id)
  const isGone = !isHeld && (heldId === id || id !== firstId)
  const name = document?.attributes.name ?? t('Unknown')
  const source: DocumentSource | undefined = id && !isGone ? { id, name, isHeld } : undefined
  return { source, setSourceId: setId }
}
