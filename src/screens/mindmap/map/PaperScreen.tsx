import { useRef } from 'react'
import { loadedEvents } from '../../../models/documents/preparation'
import type { ScreenProps } from '../../../shell/navigation/screenProps'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import { useEntityValue } from '../../../ui/base/useEntityValue'
import { useOpenDocument } from '../../../ui/details/useOpenDocument'
import { MissingPlace } from '../../../ui/page/MissingPlace'
import { OpenMap } from './OpenMap'
import { useLoadedMap } from './useLoadedMap'
import { AnonUserAuthenticationButtons } from './visitors/AnonUserAuthenticationButtons'
import { LockedMap } from './visitors/LockedMap'

/** A mind map, as a drawing. */
export function PaperScreen(props: ScreenProps<'Paper'>) {
  const { navigation, params } = props
  const { paperId } = params
  const entityManager = useEntityManager()
  const isDeleting = useRef(false)
  const documents = entityManager.getCollection('PAPER')
  const paper = useOpenDocument({ documents, id: paperId, navigation, isDeleting })
  const [state, load] = useLoadedMap(paperId)
  const items = entityManager.getCollection('PAPER_ITEM')
  const idea = useEntityValue(items, 'add remove', () => items.getMainIdea(paperId))
  const isImporting = useEntityValue(paper, loadedEvents.importLoading, () => paper?.importLoading)
  const isLoading = state === 'loading' || isImporting === true
  if (state === 'locked') {
    return <LockedMap paperId={paperId} navigation={navigation} onOpen={load} />
  }
  if (!paper || !idea || isLoading) {
    const isAnonymous = entityManager.user?.isAnonUser() === true
    return (
      <>
        <MissingPlace
          isLoading={isLoading}
          hasFailed={state === 'failed'}
          hasBack={!isAnonymous}
          onRetry={load}
          document={paper}
        />
        {isAnonymous && <AnonUserAuthenticationButtons />}
      </>
    )
  }
  return <OpenMap key={paper.id} {...props} paper={paper} idea={idea} isDeleting={isDeleting} />
}
