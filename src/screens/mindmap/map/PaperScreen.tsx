import { useEffect, useState } from 'react'
import { EventBus } from '../../../app/eventBus'
import { getEntityRoute } from '../../../app/routes/entityRoutes'
import { loadedEvents } from '../../../models/documents/preparation'
import { loadMap } from '../../../models/maps/loadMap'
import type { ScreenProps } from '../../../shell/navigation/screenProps'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import { useEntityValue } from '../../../ui/base/useEntityValue'
import { useForceRender } from '../../../ui/base/useForceRender'
import { MissingPlace } from '../MissingPlace'

/** Leads to the central idea of a mind map, or to one of its branches, once the map has come. */
export function PaperScreen({ navigation, params }: ScreenProps<'Paper'>) {
  const { paperId, paperItemId } = params
  const entityManager = useEntityManager()
  useForceRender(EventBus, 'em:user:set')
  const [papers, items] = [
    entityManager.getCollection('PAPER'),
    entityManager.getCollection('PAPER_ITEM'),
  ]
  const [hasEnded, setHasEnded] = useState(false)
  // While a template is being copied, the central idea may come last.
  const paper = useEntityValue(papers, 'add remove', () => papers.get(paperId))
  const isImporting = useEntityValue(paper, loadedEvents.importLoading, () => paper?.importLoading)
  const target = useEntityValue(items, 'add remove', () => {
    const idea = items.filterRootsByPaperIdAndType(paperId, 'mainidea').first()
    return (paperItemId && items.get(paperItemId)?.id) || idea?.id
  })
  const isReady = target !== undefined && !isImporting
  useEffect(() => {
    if (isReady) navigation.replace(getEntityRoute('PaperItem', target))
  }, [isReady, target, navigation])
  useEffect(() => {
    if (hasEnded || isReady) return
    const request = new AbortController()
    const end = () => request.signal.aborted || setHasEnded(true)
    loadMap(paperId, entityManager, request.signal).then(end, end)
    return () => request.abort()
  }, [paperId, entityManager, hasEnded, isReady])
  return (
    <MissingPlace
      isLoading={isReady || isImporting === true || !hasEnded}
      onRetry={() => setHasEnded(false)}
    />
  )
}
