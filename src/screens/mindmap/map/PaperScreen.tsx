import { useRef } from 'react'
import { View } from 'react-native'
import { loadedEvents } from '../../../models/documents/preparation'
import type { ScreenProps } from '../../../shell/navigation/screenProps'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import { useEntityValue } from '../../../ui/base/useEntityValue'
import { leaveDocument } from '../../../ui/documents/details/leaveGoneDocument'
import { useOpenDocument } from '../../../ui/documents/details/useOpenDocument'
import type { ScreenNavigation } from '../../../ui/kit/screen/navigation'
import { MissingPlace } from '../../../ui/page/MissingPlace'
import { ScreenPage } from '../../../ui/page/ScreenPage'
import { OpenMap } from './OpenMap'
import { useLoadedMap } from './useLoadedMap'
import { AnonUserAuthenticationButtons } from './visitors/AnonUserAuthenticationButtons'
import { EnterPasswordDialog } from './visitors/EnterPasswordDialog'

/** A mind map, as a drawing. */
export function PaperScreen(props: ScreenProps<'Paper'>) {
  const { navigation, params } = props
  const { paperId } = params
  const entityManager = useEntityManager()
  const isDeleting = useRef(false)
  const paper = useOpenDocument({ type: 'PAPER', id: paperId, navigation, isDeleting })
  const { isLocked, ...load } = useLoadedMap(paperId)
  const items = entityManager.getCollection('PAPER_ITEM')
  const idea = useEntityValue(items, 'add remove', () => items.getMainIdea(paperId))
  const isImporting = useEntityValue(paper, loadedEvents.importLoading, () => paper?.importLoading)
  const isLoading = load.isLoading || isImporting === true
  if (isLocked) {
    return <LockedMap paperId={paperId} navigation={navigation} onOpen={load.onRetry} />
  }
  if (!paper || !idea || isLoading) {
    const isAnonymous = entityManager.user?.isAnonUser() === true
    return (
      <>
        <MissingPlace {...load} isLoading={isLoading} hasBack={!isAnonymous} document={paper} />
        {isAnonymous && <AnonUserAuthenticationButtons />}
      </>
    )
  }
  return <OpenMap key={paper.id} {...props} paper={paper} idea={idea} isDeleting={isDeleting} />
}

interface LockedMapProps {
  paperId: string
  navigation: ScreenNavigation
  /** The service gives the map now. */
  onOpen: () => void
}

/** In the place of a public map that has a password. */
function LockedMap({ paperId, navigation, onOpen }: LockedMapProps) {
  const isAnonymous = useEntityManager().user?.isAnonUser() === true
  return (
    <>
      <ScreenPage title="" width="window" bar={{ leftAction: isAnonymous ? null : 'BACK' }}>
        <View />
      </ScreenPage>
      {isAnonymous && <AnonUserAuthenticationButtons />}
      <EnterPasswordDialog
        isVisible
        paperId={paperId}
        onClose={(isOpen) => (isOpen ? onOpen() : leaveDocument(navigation))}
      />
    </>
  )
}
