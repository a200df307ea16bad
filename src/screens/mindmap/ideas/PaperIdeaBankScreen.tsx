import { useEffect, useState } from 'react'
import { isFailure } from '../../../api/isFailure'
import { isMapLoaded, loadMap } from '../../../models/maps/loadMap'
import type { ScreenProps } from '../../../shell/navigation/screenProps'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import { useOpenDocument } from '../../../ui/details/useOpenDocument'
import { useWhenOnline } from '../../../ui/kit/useWhenOnline'
import { MissingPlace } from '../../../ui/page/MissingPlace'
import { PaperIdeaBankDialog } from './PaperIdeaBankDialog'

/** The ideas of a mind map that have no place on it yet. */
export function PaperIdeaBankScreen({ navigation, params }: ScreenProps<'PaperIdeaBank'>) {
  const { paperId = '' } = params
  const entityManager = useEntityManager()
  const documents = entityManager.getCollection('PAPER')
  const paper = useOpenDocument({ documents, id: paperId, navigation })
  const [isLoading, setIsLoading] = useState(() => !isMapLoaded(paperId, entityManager))
  const [hasFailed, setHasFailed] = useState(false)
  const load = () => setIsLoading(true)
  useWhenOnline(() => isMapLoaded(paperId, entityManager) || load())
  useEffect(() => {
    if (!isLoading) return
    const request = new AbortController()
    // What fails leaves the screen with what the device holds.
    const end = (answer: unknown) => {
      if (request.signal.aborted) return
      setHasFailed(isFailure(answer))
      setIsLoading(false)
    }
    loadMap(paperId, entityManager, request.signal).then(end, end)
    return () => request.abort()
  }, [paperId, entityManager, isLoading])
  if (!paper) return <MissingPlace isLoading={isLoading} hasFailed={hasFailed} onRetry={load} />
  return <PaperIdeaBankDialog paper={paper} navigation={navigation} isLoading={isLoading} />
}
