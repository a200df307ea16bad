import { isMapLoaded, loadMap } from '../../../models/maps/loadMap'
import type { ScreenProps } from '../../../shell/navigation/screenProps'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import { useOpenDocument } from '../../../ui/documents/details/useOpenDocument'
import { useLoad } from '../../../ui/kit/useLoad'
import { MissingPlace } from '../../../ui/page/MissingPlace'
import { useMembersMap } from '../useMembersMap'
import { PaperIdeaBankDialog } from './PaperIdeaBankDialog'

/** The ideas of a mind map that have no place on it yet. */
export function PaperIdeaBankScreen({ navigation, params }: ScreenProps<'PaperIdeaBank'>) {
  const { paperId = '' } = params
  const entityManager = useEntityManager()
  const paper = useMembersMap(
    useOpenDocument({ type: 'PAPER', id: paperId, navigation }),
    navigation,
  )
  const load = useLoad((signal) => loadMap(paperId, entityManager, signal), {
    isHeld: () => isMapLoaded(paperId, entityManager),
  })
  if (!paper) return <MissingPlace {...load} />
  return <PaperIdeaBankDialog paper={paper} navigation={navigation} load={load} />
}
