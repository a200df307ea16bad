import { useState } from 'react'
import { useTranslation } from '../../../i18n/useTranslation'
import type { PaperModel } from '../../../models/maps/PaperModel'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import { useForceRender } from '../../../ui/base/useForceRender'

interface MapSource {
  id: string
  name: string
  /** Nothing where the device doesn't hold it. */
  paper: PaperModel | undefined
}

/**
 * What a new mind map is filled from. It is given up when it is deleted meanwhile. Only what the form
 * begins with may be unknown here.
 */
export function useMapSource(firstId: string | undefined) {
  const { t } = useTranslation()
  const papers = useEntityManager().getCollection('PAPER')
  const [id, setId] = useState(firstId ?? '')
  const [heldId, setHeldId] = useState('')
  useForceRender(papers, 'add remove change')
  const paper = papers.get(id)
  if (paper && heldId !== id) setHeldId(id)
  const isGone = !paper && (heldId === id || id !== firstId)
  const source: MapSource | undefined =
    id && !isGone ? { id, paper, name: paper?.get('name') ?? t('Unknown') } : undefined
  return { source, setSourceId: setId }
}
